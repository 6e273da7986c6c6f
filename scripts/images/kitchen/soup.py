"""Shot one: a hand sprinkles herbs over a bowl of noodles.

blender -b --python soup.py -- table|hand FOLDER WIDTH HEIGHT SAMPLES
"""

import math
import os
import random
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import bpy
from mathutils import Vector

from props import (added, area_light, ball, camera, chain, set_up_render, render_ground, render_moving, kitchen_light, leaf, material, nail, oak, remeshed, scattered, skin, sleeve, strand, turned, wobble)

FRAMES = 120
part, folder, width, height, samples = (*sys.argv[-5:-3], *map(int, sys.argv[-3:]))

bpy.ops.wm.read_factory_settings(use_empty=True)
herb = material("herb", "#3c7d29", 0.5, subsurface=0.08, mix="#5a9a3a", mix_scale=2)


def bowl():
    glaze = material("glaze", "#0c4a2c", 0.16, mix="#10603a", mix_scale=2.5)
    turned("bowl", [(0.001, 0.06), (0.42, 0.06), (0.46, 0), (0.52, 0), (0.54, 0.1), (0.8, 0.28), (1.1, 0.62), (1.24, 1), (1.27, 1.12), (1.25, 1.15), (1.21, 1.12), (1.16, 0.96), (1, 0.62), (0.7, 0.32), (0.3, 0.2), (0.001, 0.18)], glaze)
    turned("broth", [(0.001, 0.88), (1.1, 0.88), (1.15, 0.9)], material("broth", "#c26a1a", 0.08, subsurface=0.2))


def noodles():
    look = material("noodle", "#f4cf86", 0.3, subsurface=0.25)
    for bundle in range(5):
        start = bundle * 1.26 + 0.4
        middle = (0.2 * math.cos(start + 1), 0.2 * math.sin(start + 1))
        for row in range(13):
            reach = 0.56 + (row - 6) * 0.052
            points = []
            for step in range(9):
                along = step / 8
                turn = start + along * 2.3
                wave = reach + 0.12 * math.sin(along * 5 + bundle)
                lift = 0.11 * math.sin(along * math.pi) + 0.05 * wobble(row * 0.7, along * 3, bundle) + (0.05 if row % 2 else 0)
                points.append((middle[0] + wave * math.cos(turn), middle[1] + wave * math.sin(turn), 0.83 + lift))
            strand("noodle", points, 0.034, look)


def half_egg(x, y, turn):
    white = material("egg white", "#fbf6ec", 0.28, subsurface=0.3)
    yolk = material("yolk", "#f28a12", 0.16, subsurface=0.3)
    for name, profile, look in (
        ("white", [(0.001, 0), (0.235, 0), (0.262, -0.03), (0.25, -0.12), (0.15, -0.23), (0.001, -0.25)], white),
        ("yolk", [(0.001, 0.035), (0.1, 0.03), (0.15, 0.012), (0.165, -0.01), (0.001, -0.02)], yolk),
    ):
        half = turned(name, profile, look, location=(x, y, 1.13))
        half.scale, half.rotation_euler = (1, 1.3, 1), (0.12, 0.1, turn)


def toppings():
    scallion = material("scallion", "#86bd4c", 0.4, subsurface=0.2, mix="#c6e29a", mix_scale=4)
    for x, y, pick in scattered(64, 0.32, 2):
        bpy.ops.mesh.primitive_torus_add(major_radius=pick.uniform(0.035, 0.055), minor_radius=0.015, major_segments=20, minor_segments=8, location=(0.52 + x, 0.2 + y, 1.02 + pick.uniform(0, 0.08)), rotation=(pick.uniform(-0.7, 0.7), pick.uniform(-0.7, 0.7), 0))
        bpy.context.object.data.materials.append(scallion)
        bpy.ops.object.shade_smooth()
    chilli = material("chilli", "#c8261a", 0.25, subsurface=0.1)
    for x, y, pick in scattered(9, 0.62, 11):
        bpy.ops.mesh.primitive_torus_add(major_radius=0.045, minor_radius=0.018, location=(x, y, 1.06), rotation=(pick.uniform(-0.5, 0.5), pick.uniform(-0.5, 0.5), 0))
        bpy.context.object.data.materials.append(chilli)
        bpy.ops.object.shade_smooth()
    sesame = material("sesame", "#f7ead0", 0.5)
    for x, y, pick in scattered(70, 0.85, 5):
        ball("sesame", sesame, (x, y, 1.03), (0.02, 0.032, 0.014), (0, 0, pick.uniform(0, 3)), detail=2)
    pick = random.Random(8)
    for at in range(6):
        leaf((0.02 + 0.22 * math.cos(at), -0.5 + 0.16 * math.sin(at * 1.7), 1.08 + 0.02 * at), 0.32, (pick.uniform(-0.5, 0.3), pick.uniform(-0.5, 0.5), at * 1.05), herb)


def napkin():
    linen = material("linen", "#e9dfcd", 0.9, bump=0.5, bump_scale=90)
    stripe = material("stripe", "#2c6a48", 0.9, bump=0.5, bump_scale=90)
    side, rows = 3.3, 60
    points = [((column / rows - 0.5) * side, (row / rows - 0.5) * side) for row in range(rows + 1) for column in range(rows + 1)]
    mesh = bpy.data.meshes.new("napkin")
    mesh.from_pydata(
        [(x, y, 0.035 + 0.03 * wobble(x * 1.3, y * 1.3) + 0.05 * max(0, wobble(x * 0.8 + 5, y * 2.2))) for x, y in points],
        [],
        [(at := row * (rows + 1) + column, at + 1, at + rows + 2, at + rows + 1) for row in range(rows) for column in range(rows)],
    )
    cloth = added("napkin", mesh, linen, location=(-0.25, -0.75, 0))
    mesh.materials.append(stripe)
    for index, face in enumerate(mesh.polygons):
        face.material_index = 1 if index % rows in (3, 5, 6) else 0
    cloth.rotation_euler.z = 0.5
    cloth.modifiers.new("thickness", "SOLIDIFY").thickness = 0.02


def around_the_bowl():
    cream = material("cream", "#efe6d6", 0.32, mix="#e2d3ba", mix_scale=14)
    dish = [(0.001, 0.04), (0.3, 0.04), (0.42, 0.1), (0.55, 0.26), (0.57, 0.28), (0.54, 0.28), (0.4, 0.14), (0.001, 0.09)]
    turned("salt dish", dish, cream, location=(-1.15, 2.25, 0))
    salt = material("salt", "#ffffff", 0.6, subsurface=0.3)
    for x, y, pick in scattered(220, 0.36, 7):
        ball("salt", salt, (-1.15 + x, 2.25 + y, 0.13 + pick.uniform(0, 0.12)), pick.uniform(0.018, 0.04), detail=1)
    lemon = material("lemon", "#f3bd12", 0.34, subsurface=0.12, bump=0.35, bump_scale=26)
    ball("lemon", lemon, (0.25, 3.1, 0.4), (0.4, 0.53, 0.4), (0, 0, 1.1), detail=4)
    ball("lemon", lemon, (1.05, 3.75, 0.38), (0.38, 0.5, 0.38), (0, 0, 0.2), detail=4)
    tomato = material("tomato", "#c92812", 0.14, subsurface=0.12, mix="#dd4a1c", mix_scale=1.2)
    for x, y, size in ((1.2, -2.0, 0.33), (0.72, -2.6, 0.3), (1.5, -2.75, 0.31), (1.0, -3.35, 0.28)):
        ball("tomato", tomato, (x, y, size * 0.92), (size, size, size * 0.92), detail=4)
        for turn in range(5):
            leaf((x + 0.07 * math.cos(turn * 1.26), y + 0.07 * math.sin(turn * 1.26), size * 1.84), 0.17, (0.2, 0, turn * 1.26 - 1.57), herb)
    pick = random.Random(3)
    for at in range(26):
        leaf((-1.1 + 0.62 * wobble(at * 3.1, 0) * 1.6, -3.0 + 0.7 * wobble(0, at * 2.3) * 1.6, 0.06 + 0.012 * at), pick.uniform(0.4, 0.62), (pick.uniform(-0.3, 0.5), pick.uniform(-0.5, 0.5), pick.uniform(0, 6.2)), herb)
    wood = material("chopstick", "#3d2314", 0.3)
    for shift in (0, 0.17):
        strand("chopstick", [(1.5 + shift, -1.3, 0.07), (1.56 + shift, 0.4, 0.07), (1.6 + shift * 0.7, 2.4, 0.07)], 0.045, wood)
    pepper = material("pepper", "#2a211c", 0.6)
    for x, y, pick in scattered(40, 1.1, 21):
        ball("pepper", pepper, (-0.2 + x, 2.2 + y, 0.03), pick.uniform(0.02, 0.036), detail=2)


def hand():
    fingers = [
        [((1.05, 0.3, 2.8), 0.122), ((0.66, 0.2, 2.82), 0.106), ((0.4, 0.19, 2.68), 0.094), ((0.24, 0.23, 2.46), 0.078)],
        [((1.05, 0.5, 2.89), 0.118), ((0.6, 0.46, 2.98), 0.103), ((0.3, 0.42, 2.78), 0.09), ((0.2, 0.36, 2.47), 0.076)],
        [((1.08, 0.69, 2.86), 0.112), ((0.68, 0.7, 2.92), 0.098), ((0.42, 0.64, 2.72), 0.086), ((0.33, 0.54, 2.5), 0.072)],
        [((1.14, 0.86, 2.8), 0.1), ((0.82, 0.92, 2.8), 0.086), ((0.62, 0.88, 2.64), 0.076), ((0.52, 0.8, 2.5), 0.064)],
        [((1.45, 0.42, 2.66), 0.19), ((1.0, 0.14, 2.62), 0.155), ((0.62, 0.07, 2.55), 0.116), ((0.29, 0.17, 2.42), 0.09)],
    ]
    palm = [[((1.05 + 0.09 * at, 0.3 + 0.56 * at, 2.85 - 0.05 * at), 0.128), ((1.68, 0.48 + 0.26 * at, 2.78), 0.17)] for at in (0, 0.2, 0.4, 0.6, 0.8, 1)]
    arm = [((1.62, 0.62, 2.78), 0.19), ((2, 0.72, 2.8), 0.185), ((2.7, 0.95, 2.9), 0.23)]
    body = remeshed("hand", [ball_ for limb in (*fingers, *palm, arm) for ball_ in chain(limb)], skin())
    for (joint, _), (tip, thickness) in (finger[-2:] for finger in fingers):
        nail(body, joint, tip, thickness)
    sleeve(body, (2.06, 0.74, 2.81), (0.7, 0.23, 0.1))
    body.location += Vector((-0.3, -0.45, -0.35))
    return body


def sprinkling(body):
    """The hand sways and rubs; each leaf falls once in a round and lies until it is its turn again."""
    rest = body.location.copy()
    for frame in range(0, FRAMES + 1, 3):
        turn = math.tau * frame / FRAMES
        body.location = rest + Vector((0.16 * math.sin(turn), 0.12 * math.cos(turn), 0.05 * math.sin(2 * turn) + 0.02 * math.sin(8 * turn)))
        body.rotation_euler = (0.035 * math.sin(8 * turn), 0.03 * math.sin(2 * turn), 0.05 * math.sin(turn))
        body.keyframe_insert("location", frame=frame)
        body.keyframe_insert("rotation_euler", frame=frame)
    pick = random.Random(12)
    for at in range(34):
        start = at * FRAMES / 34
        turn = math.tau * start / FRAMES
        origin = Vector((-0.06 + 0.16 * math.sin(turn), -0.23 + 0.12 * math.cos(turn), 2.02))
        aim = Vector((origin.x + pick.uniform(-0.42, 0.42) - 0.15, origin.y + pick.uniform(-0.3, 0.5) + 0.1, 1.1 + pick.uniform(0, 0.05)))
        piece = leaf(origin, pick.uniform(0.12, 0.2), (0, 0, 0), herb)
        spin = Vector([pick.uniform(-7, 7) for _ in range(3)])
        for frame in range(FRAMES + 1):
            passed = (frame - start) % FRAMES
            fallen = min(1, passed / 13)
            piece.location = origin.lerp(aim, fallen)
            piece.location.z = origin.z + (aim.z - origin.z) * fallen**2
            piece.rotation_euler = spin * fallen
            piece.keyframe_insert("location", frame=frame)
            piece.keyframe_insert("rotation_euler", frame=frame)


def table():
    top = bpy.data.meshes.new("table")
    top.from_pydata([(-14, -14, 0), (14, -14, 0), (14, 14, 0), (-14, 14, 0)], [], [(0, 1, 2, 3)])
    added("table", top, oak(), smooth=False)
    bowl()
    noodles()
    half_egg(-0.5, 0.34, 0.5)
    half_egg(-0.62, -0.22, 1.1)
    toppings()
    napkin()
    around_the_bowl()


kitchen_light()
camera((0, -5.6, 9.2), (0, 0.25, 0.8), 52, 0.7)
body = hand()
set_up_render(width, height, samples, clear=part == "hand")
if part == "hand":
    sprinkling(body)
    render_moving(f"{folder}/hand-", FRAMES)
else:
    table()
    render_ground(f"{folder}/table.png", body)
