namespace Velmo.Engine;

/// <summary>What slots can show.</summary>
public sealed class SkelSkin
{
    public string? name;
    public List<SkelSkinSlot> slots = [];

    internal void Accept(SkelPass pass) => pass.List(slots, slot => slot.Accept(pass));
}

public sealed class SkelSkinSlot
{
    /// <summary>The number of the slot.</summary>
    public int slot;

    public List<SkelSkinEntry> attachments = [];

    internal void Accept(SkelPass pass)
    {
        pass.Varint(ref slot);
        pass.List(attachments, entry => entry.Accept(pass));
    }
}

public sealed class SkelSkinEntry
{
    /// <summary>The name by which slots and animations ask for it.</summary>
    public string? key;

    public SkelAttachment attachment = new();

    internal void Accept(SkelPass pass)
    {
        pass.String(ref key);
        attachment.Accept(pass);
    }
}
