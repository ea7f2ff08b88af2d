namespace Velmo.Engine;

/// <summary>Models as binary glTF: objects, meshes with bones and morph targets, a picture for each material.</summary>
public static class ModelFile
{
    public const string Extension = ".glb";

    /// <exception cref="InvalidDataException">The file is damaged; the text says how.</exception>
    public static ModelAsset Read(string name, byte[] data) => ModelReader.Read(name, data);

    /// <summary>For a template that has its own objects: the mesh that is called like the file, or else the first.</summary>
    internal static Mesh ReadMesh(string name, byte[] data)
    {
        Mesh[] all = [.. Read(name, data).Nodes.SelectMany(static node => node.Parts).Select(static part => part.Mesh)];
        return Array.Find(all, mesh => mesh.Name == name) ?? all.FirstOrDefault() ?? throw new InvalidDataException("it has no mesh");
    }

    /// <summary>Pictures must not have been drawn yet: their pixels are gone then.</summary>
    public static byte[] Write(ModelAsset model) => ModelWriter.Write(model);
}
