namespace Velmo.Engine;

/// <summary>What slots show when they are asked for something by its key.</summary>
public sealed class SkeletonSkin(string name)
{
    private readonly Dictionary<(int Slot, string Key), SkeletonAttachment> attachments = [];

    public string Name { get; } = name;

    public SkeletonAttachment? Find(int slot, string key) => attachments.GetValueOrDefault((slot, key));

    internal void Add(int slot, string key, SkeletonAttachment attachment) => attachments[(slot, key)] = attachment;
}
