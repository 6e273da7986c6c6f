"""Materials and things of the welcome videos, built from nothing. One unit is ten centimetres."""

import math
import random

import bmesh
import bpy
from mathutils import Matrix, Vector, noise


def material(name, color, roughness=0.5, subsurface=0.0, specular=0.5, bump=0.0, bump_scale=20.0, mix=None, mix_scale=3.0):
    found = bpy.data.materials.get(name)
    if found:
        return found
    result = bpy.data.materials.new(name)
    result.use_nodes = True
    nodes, links = result.node_tree.nodes, result.node_tree.links
    surface = nodes["Principled BSDF"]
    rgb = linear(color)
    surface.inputs["Base Color"].default_value = rgb
    surface.inputs["Roughness"].default_value = roughness
    surface.inputs["Specular"].default_value = specular
    surface.inputs["Subsurface"].default_value = subsurface if name == "skin" else 0
    surface.inputs["Subsurface Color"].default_value = rgb
    surface.inputs["Subsurface Radius"].default_value = (0.12, 0.05, 0.03)
    if bump or mix:
        place = nodes.new("ShaderNodeTexCoord")
    if mix:
        spots = nodes.new("ShaderNodeTexNoise")
        spots.inputs["Scale"].default_value = mix_scale
        spots.inputs["Detail"].default_value = 6
        ramp = nodes.new("ShaderNodeValToRGB")
        ramp.color_ramp.elements[0].position = 0.35
        ramp.color_ramp.elements[1].position = 0.68
        ramp.color_ramp.elements[0].color = rgb
        ramp.color_ramp.elements[1].color = linear(mix)
        links.new(place.outputs["Object"], spots.inputs["Vector"])
        links.new(spots.outputs["Fac"], ramp.inputs["Fac"])
        links.new(ramp.outputs["Color"], surface.inputs["Base Color"])
    if bump:
        grain = nodes.new("ShaderNodeTexNoise")
        grain.inputs["Scale"].default_value = bump_scale
        grain.inputs["Detail"].default_value = 8
        relief = nodes.new("ShaderNodeBump")
        relief.inputs["Strength"].default_value = bump
        relief.inputs["Distance"].default_value = 0.02
        links.new(place.outputs["Object"], grain.inputs["Vector"])
        links.new(grain.outputs["Fac"], relief.inputs["Height"])
        links.new(relief.outputs["Normal"], surface.inputs["Normal"])
    return result


def linear(color):
    parts = [int(color[at : at + 2], 16) / 255 for at in (1, 3, 5)]
    return (*[part / 12.92 if part <= 0.04045 else ((part + 0.055) / 1.055) ** 2.4 for part in parts], 1)


def oak():
    result = bpy.data.materials.new("oak")
    result.use_nodes = True
    nodes, links = result.node_tree.nodes, result.node_tree.links
    surface = nodes["Principled BSDF"]
    place = nodes.new("ShaderNodeTexCoord")
    stretch = nodes.new("ShaderNodeMapping")
    stretch.inputs["Scale"].default_value = (0.35, 3.2, 1)
    fibre = nodes.new("ShaderNodeTexNoise")
    fibre.inputs["Scale"].default_value = 2.2
    fibre.inputs["Detail"].default_value = 12
    fibre.inputs["Distortion"].default_value = 0.7
    ramp = nodes.new("ShaderNodeValToRGB")
    ramp.color_ramp.elements[0].position = 0.3
    ramp.color_ramp.elements[0].color = linear("#7a4f2c")
    ramp.color_ramp.elements[1].position = 0.72
    ramp.color_ramp.elements[1].color = linear("#c59463")
    relief = nodes.new("ShaderNodeBump")
    relief.inputs["Strength"].default_value = 0.25
    relief.inputs["Distance"].default_value = 0.02
    links.new(place.outputs["Object"], stretch.inputs["Vector"])
    links.new(stretch.outputs["Vector"], fibre.inputs["Vector"])
    links.new(fibre.outputs["Fac"], ramp.inputs["Fac"])
    links.new(ramp.outputs["Color"], surface.inputs["Base Color"])
    links.new(fibre.outputs["Fac"], relief.inputs["Height"])
    links.new(relief.outputs["Normal"], surface.inputs["Normal"])
    surface.inputs["Roughness"].default_value = 0.48
    return result


def added(name, mesh, look, smooth=True, location=(0, 0, 0)):
    thing = bpy.data.objects.new(name, mesh)
    bpy.context.scene.collection.objects.link(thing)
    thing.location = location
    if look:
        mesh.materials.append(look)
    if smooth:
        mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
    return thing


def turned(name, profile, look, location=(0, 0, 0), steps=96):
    """A thing as from a potter's wheel: (radius, height) points from the middle outwards."""
    build = bmesh.new()
    rings = []
    for radius, height in profile:
        rings.append([build.verts.new((radius * math.cos(a), radius * math.sin(a), height)) for a in (math.tau * s / steps for s in range(steps))])
    for inner, outer in zip(rings, rings[1:]):
        for at in range(steps):
            build.faces.new((inner[at], outer[at], outer[(at + 1) % steps], inner[(at + 1) % steps]))
    build.faces.new(reversed(rings[0]))
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    mesh = bpy.data.meshes.new(name)
    build.to_mesh(mesh)
    thing = added(name, mesh, look, location=location)
    return thing


def ball(name, look, location, scale, rotation=(0, 0, 0), detail=3):
    build = bmesh.new()
    bmesh.ops.create_icosphere(build, subdivisions=detail, radius=1)
    mesh = bpy.data.meshes.new(name)
    build.to_mesh(mesh)
    thing = added(name, mesh, look, location=location)
    thing.scale = scale if isinstance(scale, tuple) else (scale,) * 3
    thing.rotation_euler = rotation
    return thing


def strand(name, points, radius, look):
    curve = bpy.data.curves.new(name, "CURVE")
    curve.dimensions = "3D"
    curve.bevel_depth = radius
    curve.bevel_resolution = 4
    curve.use_fill_caps = True
    line = curve.splines.new("NURBS")
    line.points.add(len(points) - 1)
    for place, point in zip(line.points, points):
        place.co = (*point, 1)
    line.use_endpoint_u = True
    line.order_u = 4
    curve.materials.append(look)
    thing = bpy.data.objects.new(name, curve)
    bpy.context.scene.collection.objects.link(thing)
    return thing


def leaf_mesh(name="leaf"):
    found = bpy.data.meshes.get(name)
    if found:
        return found
    build = bmesh.new()
    rows, columns = 9, 5
    grid = []
    for row in range(rows):
        along = row / (rows - 1)
        width = 0.36 * math.sin(math.pi * min(1, along * 0.96 + 0.02)) ** 0.8
        grid.append([
            build.verts.new(((side := (column / (columns - 1) - 0.5) * 2) * width, along - 0.5, 0.16 * abs(side) * width + 0.13 * math.sin(along * 3)))
            for column in range(columns)
        ])
    for row in range(rows - 1):
        for column in range(columns - 1):
            build.faces.new((grid[row][column], grid[row][column + 1], grid[row + 1][column + 1], grid[row + 1][column]))
    mesh = bpy.data.meshes.new(name)
    build.to_mesh(mesh)
    mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
    return mesh


def leaf(location, size, rotation, look):
    thing = bpy.data.objects.new("leaf", leaf_mesh())
    bpy.context.scene.collection.objects.link(thing)
    if not thing.data.materials:
        thing.data.materials.append(look)
    thing.location, thing.rotation_euler, thing.scale = location, rotation, (size,) * 3
    return thing


def remeshed(name, parts, look, voxel=0.018, rounds=9):
    """One soft body out of balls and strands that overlap."""
    bpy.ops.object.select_all(action="DESELECT")
    for part in parts:
        part.select_set(True)
    bpy.context.view_layer.objects.active = parts[0]
    bpy.ops.object.convert(target="MESH")
    bpy.ops.object.join()
    body = bpy.context.object
    body.name = name
    bpy.ops.object.transform_apply(location=False, rotation=True, scale=True)
    merge = body.modifiers.new("merge", "REMESH")
    merge.mode, merge.voxel_size, merge.use_smooth_shade = "VOXEL", voxel, True
    soften = body.modifiers.new("soften", "SMOOTH")
    soften.factor, soften.iterations = 0.5, rounds
    body.data.materials.clear()
    body.data.materials.append(look)
    return body


def chain(joints):
    """Balls so close that they melt into one limb, from joint to joint: ((x, y, z), radius)."""
    balls = []
    for (start, thick), (end, thin) in zip(joints, joints[1:]):
        start, end = Vector(start), Vector(end)
        count = max(2, int((end - start).length / 0.03))
        for step in range(count + 1):
            part = step / count
            balls.append(ball("limb", None, tuple(start.lerp(end, part)), thick + (thin - thick) * part, detail=2))
    return balls


def skin():
    return material("skin", "#c98a63", 0.42, subsurface=0.12, bump=0.08, bump_scale=26, mix="#bd7852", mix_scale=4)


def nail(hand, joint, tip, thickness):
    """Lies on the back of a finger's last limb."""
    joint, tip = Vector(joint), Vector(tip)
    along = (tip - joint).normalized()
    back = Vector((-0.75, -0.35, 0.6))
    back = (back - along * back.dot(along)).normalized()
    look = material("nail", "#e3ab8c", 0.2)
    plate = ball("nail", look, tip - along * 0.015 + back * thickness * 0.86, (thickness * 0.62, thickness * 0.84, thickness * 0.26))
    turn = along.cross(back)
    plate.rotation_euler = Matrix((turn, along, back)).transposed().to_euler()
    plate.parent = hand
    plate.matrix_parent_inverse = hand.matrix_world.inverted()


def sleeve(hand, wrist, towards):
    """A cook's sleeve that follows the hand."""
    cloth = material("sleeve", "#f4efe6", 0.85, bump=0.35, bump_scale=50)
    tube = turned("sleeve", [(0.28, 0), (0.32, -0.02), (0.34, 0.05), (0.335, 0.3), (0.36, 0.33), (0.37, 0.5), (0.43, 1.6), (0.5, 3.6)], cloth)
    tube.location = wrist
    tube.rotation_euler = Vector(towards).to_track_quat("Z", "Y").to_euler()
    tube.parent = hand
    tube.matrix_parent_inverse = hand.matrix_world.inverted()


def area_light(location, size, power, color, towards=(0, 0, 0.5)):
    light = bpy.data.lights.new("light", "AREA")
    light.size, light.energy, light.color = size, power, color
    lamp = bpy.data.objects.new("light", light)
    bpy.context.scene.collection.objects.link(lamp)
    lamp.location = location
    lamp.rotation_euler = (Vector(towards) - Vector(location)).to_track_quat("-Z", "Y").to_euler()


def kitchen_light():
    area_light((-5, 4, 5), 3, 760, (1, 0.83, 0.62))
    area_light((5, -2, 6), 6, 130, (0.75, 0.85, 1))
    world = bpy.data.worlds.new("kitchen")
    world.use_nodes = True
    world.node_tree.nodes["Background"].inputs["Color"].default_value = (0.95, 0.85, 0.72, 1)
    world.node_tree.nodes["Background"].inputs["Strength"].default_value = 0.38
    bpy.context.scene.world = world


def camera(location, towards, lens, aperture=None):
    eye = bpy.data.cameras.new("camera")
    body = bpy.data.objects.new("camera", eye)
    bpy.context.scene.collection.objects.link(body)
    body.location = location
    body.rotation_euler = (Vector(towards) - Vector(location)).to_track_quat("-Z", "Y").to_euler()
    eye.lens = lens
    if aperture:
        eye.dof.use_dof = True
        eye.dof.focus_distance = (Vector(towards) - Vector(location)).length
        eye.dof.aperture_fstop = aperture
    bpy.context.scene.camera = body


def set_up_render(width, height, samples, clear=False):
    scene = bpy.context.scene
    scene.render.engine = "CYCLES"
    scene.cycles.samples = samples
    scene.cycles.use_denoising = False
    scene.cycles.max_bounces = 5
    scene.cycles.caustics_reflective = scene.cycles.caustics_refractive = False
    scene.cycles.sample_clamp_indirect = 3
    scene.render.film_transparent = clear
    scene.render.use_persistent_data = True
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.render.fps = 24
    scene.view_settings.look = "Medium High Contrast"


def render_moving(path, frames):
    scene = bpy.context.scene
    scene.render.use_motion_blur = True
    scene.frame_start, scene.frame_end = 0, frames - 1
    scene.render.filepath = path
    bpy.ops.render.render(animation=True)


def render_ground(path, moving):
    """What moves is rendered by itself; here only its shadow falls on the ground."""
    for thing in (moving, *moving.children_recursive):
        thing.visible_camera = False
    bpy.context.scene.render.filepath = path
    bpy.ops.render.render(write_still=True)


def scattered(count, radius, seed):
    pick = random.Random(seed)
    for _ in range(count):
        turn, reach = pick.uniform(0, math.tau), radius * math.sqrt(pick.random())
        yield reach * math.cos(turn), reach * math.sin(turn), pick


def wobble(x, y, z=0.0):
    return noise.noise(Vector((x, y, z)))
