namespace Velmo.UI;

/// <summary>A row that grows while it is the one that counts.</summary>
public abstract class GrowingListViewItem : ListViewItem
{
    /// <summary>Its place in the list, which goes on beyond the last entry.</summary>
    public int Line { get; set; }

    /// <summary>How far it has grown: 0 is a row like the others, 1 the chosen one.</summary>
    public float Growth
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowGrowth(value);
        }
    } = -1;

    /// <summary>How much room it takes beyond that of a row.</summary>
    public abstract float ExtraHeight { get; }

    /// <summary>Whether the next row is an ordinary one.</summary>
    public virtual bool VisibleUnderLine { set { } }

    protected override void OnCreated() => Growth = 0;

    protected abstract void ShowGrowth(float growth);
}
