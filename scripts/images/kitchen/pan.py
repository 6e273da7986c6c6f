"""Shot two: vegetables are tossed in a pan.

blender -b --python pan.py -- stove|toss FOLDER WIDTH HEIGHT SAMPLES
"""

import math
import os
import random
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import bpy
from mathutils import Euler, Matrix, Vector

from props import (added, ball, camera, chain, set_up_render, render_ground, render_moving, kitchen_light, leaf, material, oak, remeshed, scattered, skin, sleeve, strand, turned, wobble)

FRAMES = 60
LAUNCH, FLIGHT = 13, 27
part, folder, width, height, samples = (*sys.argv[-5:-3], *map(int, sys.argv[-3:]))

bpy.ops.wm.read_factory_settings(use_empty=True)
HANDLE = Vector((0.42, -1, 0.3)).normalized()


def pan():
    iron = material("iron", "#1d1e1f", 0.34, specular=0.6, mix="#2b2b2a", mix_scale=6)
    body = turned("pan", [(0.001, 0.05), (0.95, 0.05), (1.08, 0.09), (1.42, 0.52), (1.47, 0.56), (1.5, 0.55), (1.47, 0.5), (1.14, 0.03), (1, -0.02), (0.001, -0.02)], iron)
    start = Vector((0.42, -1, 0)).normalized() * 1.36 + Vector((0, 0, 0.44))
    grip = strand("handle", [start, start + HANDLE * 0.5, start + HANDLE * 1.4, start + HANDLE * 2.5], 0.1, material("grip", "#6b4327", 0.45, mix="#82552f", mix_scale=8))
    fist = gripping(start + HANDLE * 1.35)
    for thing in (grip, fist):
        thing.parent = body
    return body


def gripping(middle):
    side = HANDLE.cross(Vector((0, 0, 1))).normalized()
    up = side.cross(HANDLE).normalized()

    def around(along, angle, reach):
        return middle + HANDLE * along + side * (reach * math.cos(angle)) + up * (reach * math.sin(angle))

    limbs = []
    for finger, along in enumerate((-0.34, -0.12, 0.1, 0.31)):
        thick = (0.105, 0.112, 0.108, 0.092)[finger]
        limbs.append([(around(along, angle, 0.2 + 0.02 * math.sin(angle)), thick - 0.012 * step) for step, angle in enumerate((2.3, 1.5, 0.6, -0.4, -1.4, -2.2))])
    limbs += [[(around(-0.34 + 0.16 * at, 2.4, 0.23), 0.13), (around(0.5 + 0.05 * at, 1.9, 0.2), 0.17)] for at in range(5)]
    limbs.append([(around(0.4, 2.9, 0.22), 0.16), (around(0.1, 3.4, 0.24), 0.13), (around(-0.2, 3.7, 0.21), 0.108), (around(-0.46, 4.1, 0.19), 0.085)])
    limbs.append([(around(0.45, 1.9, 0.16), 0.2), (around(0.9, 1.9, 0.13), 0.19), (around(1.8, 1.9, 0.1), 0.23)])
    fist = remeshed("fist", [piece for limb in limbs for piece in chain([(tuple(place), thick) for place, thick in limb])], skin())
    sleeve(fist, tuple(around(0.95, 1.9, 0.13)), tuple(HANDLE))
    return fist


def pepper_strip(look):
    return lambda: strand("pepper", [(-0.26, -0.05, 0), (-0.1, 0.07, 0.03), (0.1, 0.08, 0.03), (0.26, -0.04, 0)], 0.055, look)


def floret():
    green = material("floret", "#3e8230", 0.6, subsurface=0.1, bump=1, bump_scale=34, mix="#5a9c3c", mix_scale=9)
    stem = strand("stem", [(0, 0, -0.2), (0, 0, -0.1), (0, 0, 0.02), (0, 0, 0.06)], 0.06, material("stem", "#a8cf72", 0.4, subsurface=0.2))
    pick = random.Random(1)
    for at in range(9):
        crown = ball("crown", green, (0.11 * math.cos(at * 0.78) * (at < 8), 0.11 * math.sin(at * 0.78) * (at < 8), 0.07 + 0.06 * (at == 8)), pick.uniform(0.08, 0.105), detail=3)
        crown.parent = stem
    return stem


def coin():
    rind = material("carrot", "#ec7413", 0.34)
    slice_ = turned("carrot", [(0.001, 0.035), (0.165, 0.035), (0.18, 0.02), (0.18, -0.02), (0.165, -0.035), (0.001, -0.035)], rind, steps=36)
    slice_.data.use_auto_smooth = True
    slice_.data.auto_smooth_angle = 0.6
    for height in (0.037, -0.037):
        core = turned("core", [(0.001, height), (0.085, height)], material("core", "#ffa94f", 0.4), steps=24)
        core.parent = slice_
    return slice_


def pea_pod():
    return strand("pod", [(-0.3, 0, 0), (-0.12, 0.05, 0.02), (0.12, 0.05, 0.02), (0.3, 0, 0)], 0.045, material("pod", "#6fb33a", 0.3, subsurface=0.15))


def shrimp():
    points = [(0.2 * math.cos(turn), 0.2 * math.sin(turn), 0) for turn in (0.2, 0.9, 1.6, 2.3, 3, 3.7, 4.3)]
    return strand("shrimp", points, 0.075, material("shrimp", "#f08a5e", 0.25, subsurface=0.3, mix="#fbd0b5", mix_scale=7))


def moved(frame):
    """Where the pan is: pushed away, then pulled back with its far edge raised."""
    def between(*steps):
        for (start, low), (end, high) in zip(steps, steps[1:]):
            if start <= frame <= end:
                part = (frame - start) / (end - start)
                return low + (high - low) * (3 - 2 * part) * part**2
        return 0
    push = between((0, 0), (8, 0.26), (15, -0.2), (26, -0.06), (38, 0.03), (46, -0.03), (60, 0))
    lift = between((0, 0), (8, -0.03), (15, 0.2), (28, 0.06), (40, -0.05), (48, 0.02), (60, 0))
    tilt = between((0, 0), (7, -0.08), (14, 0.24), (27, 0.03), (40, -0.03), (60, 0))
    return Matrix.Translation((-0.42 * push, push, 0.55 + lift)) @ Euler((tilt, 0.4 * tilt, 0)).to_matrix().to_4x4()


def tossing(body):
    for frame in range(FRAMES + 1):
        body.matrix_world = moved(frame)
        body.keyframe_insert("location", frame=frame)
        body.keyframe_insert("rotation_euler", frame=frame)
    red = material("red pepper", "#d22a17", 0.18, subsurface=0.12)
    yellow = material("yellow pepper", "#f4b512", 0.18, subsurface=0.12)
    pick = random.Random(5)
    for make, count in ((pepper_strip(red), 11), (pepper_strip(yellow), 9), (floret, 9), (coin, 9), (pea_pod, 8), (shrimp, 8)):
        places = [(Vector((x, y, 0.14 + pick.uniform(0, 0.2))), Euler([pick.uniform(-0.6, 0.6), pick.uniform(-0.6, 0.6), pick.uniform(0, 6.2)])) for x, y, _ in scattered(count, 0.98, pick.random())]
        for at, (place, pose) in enumerate(places):
            # A piece lands where the next of its kind lay, so that the round closes unseen.
            next_place, next_pose = places[(at + 1) % count]
            toss(make(), place, pose, next_place, next_pose, pick)


def toss(piece, place, pose, next_place, next_pose, pick):
    piece.scale = (1.15,) * 3
    stays = pick.random() < 0.2
    start = LAUNCH + pick.randint(-2, 3)
    end = start + FLIGHT + pick.randint(-6, 5)
    height = pick.uniform(0.5, 2.1) * (0.12 if stays else 1)
    turns = Vector([pick.choice((-1, 1)) * math.tau * pick.choice((0, 1, 1)) for _ in range(3)])
    origin, aim = moved(start) @ place, moved(end) @ next_place
    for frame in range(FRAMES + 1):
        flown = min(1, max(0, (frame - start) / (end - start)))
        if flown == 0:
            piece.location = moved(frame) @ place
        elif flown == 1:
            piece.location = moved(frame) @ next_place
        else:
            piece.location = origin.lerp(aim, flown) + Vector((0, 0.3 * math.sin(math.pi * flown), 4 * height * flown * (1 - flown)))
        piece.rotation_euler = [a + (b + turn - a) * flown for a, b, turn in zip(pose, next_pose, turns)]
        piece.keyframe_insert("location", frame=frame)
        piece.keyframe_insert("rotation_euler", frame=frame)


def stove():
    stone = material("stone", "#3a3936", 0.42, bump=0.08, bump_scale=40, mix="#4b4944", mix_scale=5)
    top = bpy.data.meshes.new("stove")
    top.from_pydata([(-14, -14, 0), (14, -14, 0), (14, 14, 0), (-14, 14, 0)], [], [(0, 1, 2, 3)])
    added("stove", top, stone, smooth=False)
    iron = material("grate", "#151515", 0.5)
    for turn in range(6):
        way = Vector((math.cos(turn * math.tau / 6 + 0.3), math.sin(turn * math.tau / 6 + 0.3), 0))
        strand("grate", [way * 0.7 + Vector((0, 0, 0.42)), way * 1.2 + Vector((0, 0, 0.42)), way * 1.78 + Vector((0, 0, 0.4)), way * 1.84 + Vector((0, 0, 0.02))], 0.055, iron)
    bpy.ops.mesh.primitive_torus_add(major_radius=1.84, minor_radius=0.055, major_segments=96, location=(0, 0, 0.06))
    bpy.context.object.data.materials.append(iron)
    flame = bpy.data.materials.new("flame")
    flame.use_nodes = True
    nodes = flame.node_tree.nodes
    glow = nodes.new("ShaderNodeEmission")
    glow.inputs["Color"].default_value = (1, 0.42, 0.1, 1)
    glow.inputs["Strength"].default_value = 9
    flame.node_tree.links.new(glow.outputs["Emission"], nodes["Material Output"].inputs["Surface"])
    for turn in range(28):
        angle = turn * math.tau / 28
        ball("flame", flame, (0.98 * math.cos(angle), 0.98 * math.sin(angle), 0.28), (0.035, 0.035, 0.14 + 0.04 * wobble(turn, 0)), detail=2)
    board_and_food()


def board_and_food():
    board = bpy.data.meshes.new("board")
    board.from_pydata([(x, y, z) for z in (0, 0.18) for x, y in ((-3.2, 2.5), (1.1, 2.5), (1.1, 5.6), (-3.2, 5.6))], [], [(4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)])
    plank = added("board", board, oak(), smooth=False)
    soft = plank.modifiers.new("edge", "BEVEL")
    soft.width, soft.segments = 0.06, 4
    herb = material("herb", "#3c7d29", 0.5, subsurface=0.08, mix="#5a9a3a", mix_scale=2)
    pick = random.Random(3)
    for at in range(20):
        leaf((-1.15 + 0.9 * wobble(at * 3.1, 0), 3.2 + 0.7 * wobble(0, at * 2.3), 0.24 + 0.014 * at), pick.uniform(0.4, 0.6), (pick.uniform(-0.3, 0.5), pick.uniform(-0.5, 0.5), pick.uniform(0, 6.2)), herb)
    garlic = material("garlic", "#f3e9dc", 0.5, subsurface=0.25, mix="#e3c9c4", mix_scale=3)
    for x, y, size in ((0.35, 3.1, 0.27), (0.62, 3.75, 0.24)):
        turned("garlic", [(0.001, 0), (0.7 * size, 0.05 * size), (size, 0.55 * size), (0.85 * size, 1.05 * size), (0.3 * size, 1.45 * size), (0.16 * size, 2 * size), (0.001, 2.1 * size)], garlic, location=(x, y, 0.18))
    for turn in range(5):
        slice_ = coin()
        slice_.location, slice_.scale = (-0.55 + 0.36 * turn, 2.74 + 0.06 * (turn % 2), 0.24), (1.1,) * 3
    cream = material("cream", "#efe6d6", 0.32, mix="#e2d3ba", mix_scale=14)
    turned("oil dish", [(0.001, 0.04), (0.3, 0.04), (0.42, 0.1), (0.55, 0.3), (0.57, 0.32), (0.54, 0.32), (0.4, 0.14), (0.001, 0.09)], cream, location=(-1.35, -2.65, 0))
    turned("oil", [(0.001, 0.24), (0.47, 0.24)], material("oil", "#c98a14", 0.05, subsurface=0.3), location=(-1.35, -2.65, 0))
    chilli = material("chilli", "#c8261a", 0.22, subsurface=0.1)
    for shift in (0, 0.24):
        strand("chilli", [(-1.2 + shift, -3.9, 0.08), (-1 + shift, -3.6, 0.09), (-0.7 + shift, -3.5, 0.08), (-0.35 + shift, -3.62, 0.05)], 0.075, chilli)


kitchen_light()
camera((0, -5.6, 9.2), (0, 0.25, 0.8), 52, 0.7)
set_up_render(width, height, samples, clear=part == "toss")
body = pan()
body.matrix_world = moved(0)
if part == "toss":
    tossing(body)
    render_moving(f"{folder}/toss-", FRAMES)
else:
    stove()
    render_ground(f"{folder}/stove.png", body)
