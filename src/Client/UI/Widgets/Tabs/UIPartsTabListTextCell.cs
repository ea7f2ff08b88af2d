namespace Velmo.UI;

/// <summary>A tab with a word. It can be locked.</summary>
public class UIPartsTabListTextCell : UIPartsTabListCellBase
{
    [Part] private readonly CustomText text = null!;
    [Part] private readonly SceneObject? lockObject = null;

    public CustomText Text => text;

    public Action<UIPartsTabListTextCell>? OnClickLockedTabEvent { get; set; }

    public bool Lock
    {
        set
        {
            lockObject?.SetActive(value);
            this.GetComponent<CustomButton>()!.Enabled = !value;
        }
    }

    public UIPartsTabListTextCell GetInstance() => this;

    /// <summary>To be bound to the button of the lock.</summary>
    public void OnClickLockedTab() => OnClickLockedTabEvent?.Invoke(this);

    public override void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        base.Setup(data, onSelect);
        Lock = false;
        if (data is not TextViewData it) return;
        text.Content = it.Text;
        it.cell = this;
    }

    public class TextViewData(int id, string text) : ViewData(id)
    {
        public string Text { get; } = text;

        /// <summary>The cell that shows it last.</summary>
        public UIPartsTabListTextCell? cell { get; set; }
    }
}
