namespace Velmo.Engine;

/// <summary>When which slots change places.</summary>
public sealed class SkelAnimationDrawOrder
{
    public List<SkelAnimationDrawOrderFrame> frames = [];

    public int vi_drawOrderCount => frames.Count;
}

public sealed class SkelAnimationDrawOrderFrame
{
    public float f_time;

    /// <summary>Beside the order at rest, by slot number. None brings that order back.</summary>
    public List<SkelAnimationDrawOrderChange> changes = [];

    public int vi_changeCount => changes.Count;

    internal void Accept(SkelPass pass)
    {
        pass.Float(ref f_time);
        pass.List(changes, change =>
        {
            pass.Varint(ref change.vi_slotIndex);
            pass.Varint(ref change.vi_amount);
        });
    }
}

public sealed class SkelAnimationDrawOrderChange
{
    public int vi_slotIndex;

    /// <summary>So many places to the front.</summary>
    public int vi_amount;
}
