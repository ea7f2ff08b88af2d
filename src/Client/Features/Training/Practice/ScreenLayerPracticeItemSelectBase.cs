namespace Velmo;

/// <summary>A card that is about to grow: it stands large on the left, and on the right what can be spent on it. The opener hands over its id.</summary>
public abstract class ScreenLayerPracticeItemSelectBase : ScreenLayer
{
    private const string BackgroundBundle = "screen_layer/ui_screen/sbg00005", Background = "sbg00005";

    [Part] protected readonly CustomButton decideButton = null!;
    [Part] protected readonly SpentNotes spentNotes = null!;
    [Part] private readonly DeckCardView cardView = null!;
    [Part] private readonly PracticeHeader practiceHeader = null!;
    private int cardId;

    /// <summary>As the card was when the screen was last filled: an answer of the server brings a new record and leaves this one.</summary>
    protected CardDetailViewDataBase ViewData { get; private set; } = null!;

    protected static ScreenManager Manager => ScreenManager.Instance;

    protected static UserDataManager User => UserDataManager.Instance;

    protected static MasterDataManager Master => MasterDataManager.Instance;

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back from another screen.
        if (Manager.GetBootData<int>() is var given and not 0) cardId = given;
        Manager.ShowBackground(BackgroundBundle, Background);
        ScreenBootDone();
    }

    protected override void OnInitComponent() => Refresh();

    /// <summary>Other screens than these may show the same card, and lose its pictures.</summary>
    protected override void OnExited()
    {
        MenuScreenType next = Manager.GetNextUIScreenType();
        if (ViewData.MasterCard?.assetbundleName is not { } name || next is not (MenuScreenType.PracticeCardSelect or MenuScreenType.CardDetail)) return;
        AssetManager.Instance.Dispose(AssetBundleNames.GetMemberCutOutName(name), unloadLoadedAssets: true);
        if (next == MenuScreenType.PracticeCardSelect) AssetManager.Instance.Dispose(AssetBundleNames.GetMemberStillName(name), unloadLoadedAssets: true);
    }

    /// <summary>Shows the card as it is now, with nothing chosen.</summary>
    protected void Refresh()
    {
        ViewData = new CardDetailViewDataBase(User.GetCard(cardId));
        decideButton.Enabled = false;
        if (ViewData is not { UserCard: { } card, MasterCard: { } master, MasterCharacter: { } character }) return;
        cardView.ShowAlone(card);
        practiceHeader.Setup(master, character);
        Show(card, master);
    }

    protected abstract void Show(UserCard card, MasterCard master);

    /// <summary>Asks before anything is spent.</summary>
    /// <param name="question">A text, not its key.</param>
    protected static void Ask(string titleKey, string question, Action onYes)
    {
        CustomText? body = Manager.Show2ButtonDialog<Common2ButtonDialog>(titleKey, "", "WORD_OK", "WORD_CANCEL", onYes, null, DialogSize.Small)?.MessageBodyText;
        if (body is null) return;
        body.UseWordingKey = false;
        body.Content = question;
    }
}
