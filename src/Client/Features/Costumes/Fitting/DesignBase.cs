namespace Velmo;

/// <summary>A design with the colours that there are of it.</summary>
public abstract class DesignBase<TColor>
    where TColor : IDesignColor
{
    public List<TColor> Colors { get; } = [];

    public bool IsSelected { get; set; }

    /// <summary>The player has not seen it yet.</summary>
    public bool IsNew { get; set; }

    /// <summary>0 when none is selected.</summary>
    public int SelectedColorIndex => Math.Max(0, Colors.FindIndex(static it => it.IsSelected));

    public void SelectColors(int index)
    {
        for (int i = 0; i < Colors.Count; i++) Colors[i].IsSelected = i == index;
    }
}
