namespace Velmo.Engine;

/// <summary>
/// A skeleton file with the atlases that it takes its pictures from. It is read when somebody first asks for it. Kept in memory, it can
/// be given other pictures without being read anew.
/// </summary>
public sealed class SkeletonDataAsset : EngineObject
{
    private BinaryOffsetData binaryOffset = new();
    private SkeletonData? skeletonData;

    public SkeletonDataAsset(TextAsset skeletonFile) => (SkeletonFile, Name) = (skeletonFile, skeletonFile.Name);

    /// <summary>Binary when ".skel" is in its name, else JSON.</summary>
    public TextAsset SkeletonFile { get; set; }

    /// <summary>Where several know a picture, the first counts.</summary>
    public List<SpriteAtlas> AtlasAssets { get; private set; } = [];

    public float Scale { get; init; } = 1;

    /// <summary>Whether what is read stays in memory, for <see cref="ReplaceAtlas"/>.</summary>
    public bool IsCacheJson { get; set; }

    public MemoryStream? BinaryMemoryStream { get; set; }

    public SkelFile? JsonObject { get; private set; }

    private bool IsBinary => SkeletonFile.Name.Contains(".skel", StringComparison.OrdinalIgnoreCase);

    /// <summary>None, and an error line, when the file is damaged.</summary>
    public SkeletonData? GetSkeletonData()
    {
        try
        {
            return skeletonData ??= new SkeletonData(Read(), AtlasAssets);
        }
        catch (Exception error) // Whatever a damaged file may lead to, the screen around it goes on.
        {
            Log.Error($"The skeleton {SkeletonFile.Name} is damaged: {error.Message}");
            return null;
        }
    }

    /// <summary>The next one who asks has the file read again.</summary>
    public void Clear() => skeletonData = null;

    public void DisposeStream() => BinaryMemoryStream?.Dispose();

    /// <summary>Dresses the skeleton in the pictures of its present atlases. Without a file in memory nothing of it is left.</summary>
    public void ReplaceAtlas()
    {
        SkelFile? file = IsBinary
            ? BinaryMemoryStream is { } stream ? Scaled(SkelFile.ReadSkins(stream, binaryOffset)) : null
            : JsonObject;
        skeletonData = file is null ? null : skeletonData?.Wearing(file.defaultSkin, file.skins, AtlasAssets);
    }

    /// <summary>Adds the animations of a pack. The scale does not touch them.</summary>
    /// <exception cref="InvalidDataException">The pack is damaged or made for other bones. Then nothing is added.</exception>
    public void AddAnimatoinSkelA(TextAsset animAsset) => GetSkeletonData()?.Add(animAsset);

    /// <summary>An asset that can be dressed and taught new animations while this one stays as it is. Bones and animations so far are shared.</summary>
    public SkeletonDataAsset Copy() => new(SkeletonFile)
    {
        Name = Name, Scale = Scale, AtlasAssets = [.. AtlasAssets], skeletonData = GetSkeletonData()?.Copy(),
        IsCacheJson = IsCacheJson, BinaryMemoryStream = BinaryMemoryStream, JsonObject = JsonObject, binaryOffset = binaryOffset,
    };

    private SkelFile Read()
    {
        if (!IsBinary)
        {
            SkelFile parsed = Scaled(SkeletonFile.Read<SkelFile>() ?? throw new InvalidDataException("it is empty"));
            JsonObject = IsCacheJson ? parsed : null;
            return parsed;
        }

        var stream = new MemoryStream(SkeletonFile.Bytes, writable: false);
        SkelFile file = SkelFile.Read(stream, binaryOffset);
        BinaryMemoryStream = IsCacheJson ? stream : null;
        return Scaled(file);
    }

    private SkelFile Scaled(SkelFile file)
    {
        if (Scale != 1) file.ScaleBy(Scale);
        return file;
    }
}
