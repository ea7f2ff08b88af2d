namespace Velmo.Engine;

/// <summary>Models as binary glTF: objects, meshes with bones and morph targets, a picture for each material.</summary>
public static class ModelFile
{
    public const string Extension = ".glb";

    /// <exception cref="InvalidDataException">The file is damaged; the text says how.</exception>
    public static ModelAsset Read(string name, byte[] data) => ModelReader.Read(name, data);

    /// <summary>Pictures must not have been drawn yet: their pixels are gone then.</summary>
    public static byte[] Write(ModelAsset model) => ModelWriter.Write(model);
}
