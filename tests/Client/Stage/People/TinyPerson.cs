/*
 * Writes the smallest set of files from which a face or a body can be loaded: a template, a mesh,
 * a material and a picture. The name given to FilesOf ties them together, since the template
 * refers to the mesh and material by it and the material to the picture.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>The files of somebody whose head and body have one triangle each.</summary>
internal static class TinyPerson
{
    public static (string File, byte[] Data)[] FilesOf(string name, bool hasNormals = true) =>
    [
        ($"{name}.xml", TemplateOf(name, "leg")), ($"{name}.glb", MeshFile(name, hasNormals)),
        ($"{name}.material", Encoding.UTF8.GetBytes($"Velmo/Person\n_MainTex {name}_C\n_ShadowTex {name}_C\n_ValueTex {name}_C\n")), ($"{name}_C.png", Picture(1)),
    ];

    /// <summary>
    /// The renderer's single bone is Neck, which matches the single bind pose in the mesh file. The
    /// leg's name and the extra markup let a test tell one template from another.
    /// </summary>
    public static byte[] TemplateOf(string name, string leg, string more = "") => Encoding.UTF8.GetBytes($"""
        <Part><Part name="Neck"><Part name="Head"/></Part><Part name="{leg}"/><SkinnedMeshRenderer mesh="{name}" sharedMaterial="{name}" bones="Neck" rootBone="Neck"/>{more}</Part>
        """);

    /// <summary>
    /// One pixel wide, four bytes to a pixel, so the height alone identifies a picture.
    /// </summary>
    public static byte[] Picture(int rows) => PictureFile.WritePng([.. Enumerable.Range(0, rows).SelectMany(static _ => (byte[])[200, 120, 60, 255])], 1, rows);

    private static byte[] MeshFile(string name, bool hasNormals)
    {
        var mesh = new Mesh { Name = name, BindPoses = [Matrix4x4.Identity] };
        mesh.SetPositions([default, Vector3.UnitX, Vector3.UnitY]);
        mesh.SetUv(0, [default, Vector2.UnitX, Vector2.UnitY]);
        mesh.SetColors([Color.White, Color.White, Color.White]);
        if (hasNormals) mesh.SetNormals([Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ]);
        // All three corners hang on bone 0, the only one there is.
        mesh.SetWeights([new BoneWeights(0), new BoneWeights(0), new BoneWeights(0)]);
        mesh.SetTriangles([0, 1, 2]);
        var part = new ModelPart(mesh, new Material(Shader.Default), [0]);
        // The part's bone list [0] points at the first node, Neck, so that node must stay first. A
        // parent of -1 marks a root.
        return ModelFile.Write(new ModelAsset([new ModelNode("Neck", -1, Placement.Identity), new ModelNode("mesh", -1, Placement.Identity) { Parts = [part] }]));
    }
}
