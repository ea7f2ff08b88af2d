namespace Velmo.Engine.Tests.Models;

/// <summary>
/// A small figure that faces the viewer's way, +Z: a body with an arm on its left, and a face that can open its mouth. Its picture is red on
/// the left half as one reads it, and blue on the right one.
/// </summary>
internal static class PaperSinger
{
    public static ModelAsset Create()
    {
        var picture = new Texture(2, 1) { IsSmooth = false };
        picture.Write([255, 0, 0, 255, 0, 0, 255, 255]);
        var material = new Material(Shader.Find("Velmo/Model")) { Name = "paper" };
        material.Values.Set(ModelAsset.MainTexture, picture);

        // Somebody who faces +Z has the left hand at −X. Who reads the chest from the front sees its first letter there on the right hand side.
        var shirt = new Mesh { Name = "shirt", BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(10, -10, 0)] };
        Set(shirt, [new(-10, 0, 0), new(-10, 20, 0), new(10, 20, 0), new(10, 0, 0), new(-20, 8, 0), new(-20, 12, 0), new(-10, 12, 0), new(-10, 8, 0)]);
        shirt.SetWeights([new(0), new(0), new(0), new(0), new(1), new(1), new(1), new(1)]);

        var face = new Mesh { Name = "face" };
        Set(face, [new(-5, 22, 0), new(-5, 28, 0), new(5, 28, 0), new(5, 22, 0)]);
        Vector3 down = new(0, -2, 0);
        face.MorphTargets = [new("smile", [down, default, default, default]), new("open", [down, default, default, down], [default, default, default, Vector3.UnitY], [default, new(0.5f, -0.25f), default, default])];
        return new ModelAsset(
        [
            new ModelNode("Position", -1, Placement.Identity),
            new ModelNode("Left_Arm", 0, Placement.Identity with { Position = new Vector3(-10, 10, 0) }),
            new ModelNode("face", 0, new Placement(default, Quaternion.CreateFromYawPitchRoll(0.1f, 0, 0), Vector3.One)) { Parts = [new ModelPart(face, material, [])] },
            new ModelNode("shirt", -1, Placement.Identity) { Parts = [new ModelPart(shirt, material, [0, 1])] },
        ]) { Name = "singer" };
    }

    /// <summary>Squares that face +Z, each with the whole picture.</summary>
    private static void Set(Mesh mesh, Vector3[] corners)
    {
        mesh.SetPositions(corners);
        mesh.SetNormals([.. corners.Select(static _ => Vector3.UnitZ)]);
        mesh.SetUv(0, [.. corners.Select(static (_, i) => new Vector2(i % 4 < 2 ? 1 : 0, i % 4 is 1 or 2 ? 1 : 0))]);
        mesh.SetTriangles([.. Enumerable.Range(0, corners.Length / 4).SelectMany(static i => new[] { 0, 2, 1, 0, 3, 2 }.Select(corner => i * 4 + corner))]);
    }
}
