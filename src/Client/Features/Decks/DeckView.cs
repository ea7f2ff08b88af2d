/*
 * Draws one deck from a DeckData: Setup fills the member cards, the name and the power, and keeps
 * a breakdown of that power for the detail dialog. SetName and SetTotalPower change a single text
 * and leave CurrentData and the breakdown as they were. OnClickTotalPowerInfo hands the dialog the
 * breakdown kept by the last completed Setup.
 */
namespace Velmo;

/// <summary>A deck with its five members, its name and its power.</summary>
public sealed partial class DeckView : Component
{
    [Part] private readonly DeckCardView[] memberCardViews = null!;
    [Part] private readonly CustomText? deckNameText = null;
    [Part] private readonly CustomText deckTotalPower = null!;
    private TotalPowerDetailDialog.ViewData totalPowerDetailDialogData;

    public DeckData? CurrentData { get; private set; }

    public bool EnableTouch
    {
        set
        {
            foreach (DeckCardView view in memberCardViews) view.EnableToutch = value;
        }
    }

    public void Setup(DeckData data, Action<CardDeckCutOutViewDataBase>? onClick, Action<CardDeckCutOutViewDataBase>? onLongPress)
    {
        // Views and members are paired by index, so unequal lengths end here, before anything is
        // changed: the earlier deck stays on the screen and in CurrentData.
        if (data.MemberDatas.Length != memberCardViews.Length)
        {
            LogUtility.LogError("Not equal data length. data.Length {0}. view.Length {1}", data.MemberDatas.Length, memberCardViews.Length);
            return;
        }

        data.UpdateMembersDeckInfo();
        CurrentData = data;
        SetName(data);
        for (int i = 0; i < memberCardViews.Length; i++)
        {
            memberCardViews[i].Setup(data.MemberDatas[i], onClick, onLongPress);
            memberCardViews[i].UpdateLeaderDisplay();
        }

        // The breakdown is four numbers taken now. Later changes to the deck reach the text and
        // the dialog through another Setup.
        totalPowerDetailDialogData = TotalPowerDetailDialog.ViewData.Of(data);
        SetTotalPower(totalPowerDetailDialogData.GetFinalTotalPower());
    }

    /// <summary>Where the name can be written, the screen shows it.</summary>
    public void SetName(DeckData data)
    {
        if (deckNameText is not null) deckNameText.Content = TextMarkup.Escape(data.Name);
    }

    /// <summary>For a deck of somebody else, whose power this game does not know by itself.</summary>
    public void SetTotalPower(int totalPower) => deckTotalPower.Content = $"{totalPower:N0}";

    public void OnClickTotalPowerInfo() => ScreenManager.Instance.Show1ButtonDialog<TotalPowerDetailDialog>(
        "WORD_TOTAL_POWER_DETAIL", "WORD_TOTAL_POWER_DETAIL_DECK", "WORD_CLOSE", dialogSize: DialogSize.Manual)
        ?.Initialize(totalPowerDetailDialogData);
}
