/*
 * Base of the tabs in a tab list: holds the entry, reports clicks and draws the chosen and the
 * usual look. A click does not change the look itself; it hands Data to the callback from Setup,
 * and the list answers through the two display methods.
 */
namespace Velmo.UI;

/// <summary>A tab of a <see cref="UIPartsTabList"/>.</summary>
public abstract class UIPartsTabListCellBase : ListViewItem
{
    [Part] private readonly CustomImage? image = null;
    [Part] private readonly SceneObject pattern = null!;
    [Part] private readonly SceneObject? attentionBadge = null;
    private Action<ViewData>? onSelectEvent;

    /// <summary>What it stands for.</summary>
    public ViewData? Data { get; private set; }

    public bool IsShowBadge { get => attentionBadge is { ActiveSelf: true }; set => attentionBadge?.SetActive(value); }

    /// <summary>Call the base when you override it.</summary>
    public virtual void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        (Data, onSelectEvent) = (data, onSelect);
        // Keeps a badge of an earlier entry from staying on the cell.
        IsShowBadge = false;
    }

    public virtual void ChangeSelectDisplay() => Show(isSelected: true);

    public virtual void ChangeNotSelectedDisplay() => Show(isSelected: false);

    /// <summary>To be bound to the cell's button.</summary>
    public void OnClick()
    {
        // Before Setup there is no entry, and a click does nothing.
        if (Data is not null) onSelectEvent?.Invoke(Data);
    }

    private void Show(bool isSelected)
    {
        if (image is not null) image.SpriteName = isSelected ? "tab_selected_yw" : "tab_nomal_lgn";
        pattern.SetActive(isSelected);
    }

    /// <summary>
    /// Has no equality of its own, so two entries with the same Id count as different tabs.
    /// </summary>
    public class ViewData(int id)
    {
        public int Id { get; } = id;
    }
}
