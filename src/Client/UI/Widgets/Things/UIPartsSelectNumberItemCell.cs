/*
 * Lets the player choose a count for one thing. Setup keeps the caller's ViewData itself, and each
 * click writes the new count into it, so the caller reads the choice from its own object. A click
 * goes through Choose, which stores the count, tells OnChangeSelectedItem and then redraws. The
 * limit is asked for anew at each click that needs it.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A thing of which one chooses how many to use.</summary>
public sealed class UIPartsSelectNumberItemCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail item = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText itemSelectNumText = null!;
    [Part] private readonly CustomText? itemValueText = null;
    [Part] private readonly SceneObject? underLine = null;
    private ViewData viewData = null!;

    public Action? OnChangeSelectedItem { get; set; }

    /// <summary>How many can be chosen.</summary>
    public Func<ViewData, int>? OnGetItemSelectNumMax { get; set; }

    /// <summary>
    /// Without a callback the limit is 0 and nothing can be chosen. The callback must not return
    /// less than 0, as Math.Clamp throws when the maximum lies below the minimum.
    /// </summary>
    private int Most => OnGetItemSelectNumMax?.Invoke(viewData) ?? 0;

    public void Setup(ViewData data)
    {
        viewData = data;
        item.SetUp(data.UserResource!);
        // Must follow the line above, which writes the resource's own quantity; this one puts
        // ItemNum in its place.
        item.SetUp(new UIPartsItemThumbnail.ViewData(data.ItemId, data.ItemNum));
        itemNameText.Content = data.ItemName;
        itemValueText?.SetWordingText("MSG_POINTS_EACH", data.ItemValue.ToString("N0", CultureInfo.InvariantCulture));
        UpdateItemSelectNumDisplay();
        underLine?.SetActive(data.ShowUnderLine);
    }

    public void UpdateItemSelectNumDisplay()
    {
        itemSelectNumText.Content = viewData.ItemSelectNum.ToString(CultureInfo.InvariantCulture);
        itemSelectNumText.Color = viewData.ItemSelectNum > 0 ? ColorUtility.FONT_COLOR_PINK : ColorUtility.FONT_COLOR_GRAY;
    }

    public void OnClickIncrement() => Choose(Math.Clamp(viewData.ItemSelectNum + 1, 0, Most));

    /// <summary>
    /// The upper bound matters here too: with 5 chosen and a limit that has sunk to 2, one step
    /// down gives 2, not 4.
    /// </summary>
    public void OnClickDecrement() => Choose(Math.Clamp(viewData.ItemSelectNum - 1, 0, Most));

    public void OnClickMax() => Choose(Most);

    public void OnClickMin() => Choose(0);

    private void Choose(int count)
    {
        // Stored before the callback, so that the listener sees the new count, and drawn after it,
        // so that a count the listener corrects is the one shown.
        viewData.ItemSelectNum = count;
        OnChangeSelectedItem?.Invoke();
        UpdateItemSelectNumDisplay();
    }

    public sealed class ViewData(int itemId, int itemNum, string itemName, int itemValue, int itemSelectNum, bool showUnderLine)
    {
        public int ItemId { get; } = itemId;

        public int ItemNum { get; } = itemNum;

        public string ItemName { get; } = itemName;

        public int ItemValue { get; } = itemValue;

        public int ItemSelectNum { get; set; } = itemSelectNum;

        public bool ShowUnderLine { get; } = showUnderLine;

        /// <summary>
        /// Not part of the constructor: set it before the data goes to Setup.
        /// </summary>
        public UserResource? UserResource { get; set; }
    }
}
