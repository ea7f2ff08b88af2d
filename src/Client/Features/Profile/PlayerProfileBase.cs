/*
 * Fills the first page of a profile card and hands back the texts typed on it. Setup is the entry:
 * it stores the response first, since the deck, the numbers and UserId read it from there, and
 * decides on the Twitter button after the field is filled. OnCreated ties buttons and tabs to
 * their handlers. ShowDeck picks a deck and passes its leader card to ShowLeader for picture, unit
 * and stamp. The leader picture stays loaded until the owner of the card calls UnloadLeaderImage.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A player as a postcard: leader, name and titles on the first page, numbers on the second.</summary>
public abstract partial class PlayerProfileBase : Component
{
    private const string TWITTER_URL = "https://twitter.com/";

    [Part] protected readonly PlayerNameField nameField = null!;
    [Part] protected readonly CustomInputField twitterField = null!;
    [Part] protected readonly CustomInputField wordField = null!;
    /// <summary>
    /// Starts out empty instead of null, so IsEditable can loop over it even on a card without
    /// pencils.
    /// </summary>
    [Part] private readonly SceneObject[] pencils = [];
    [Part] private readonly CustomText userIdText = null!;
    [Part] private readonly CustomButton userIdCopyButton = null!;
    [Part] private readonly CustomButton openTwitterButton = null!;
    [Part] private readonly LeaderPicture cardImage = null!;
    [Part] private readonly CustomText unitText = null!;
    [Part] private readonly UIPartsThumbnail leaderStamp = null!;

    protected GetUserProfileResponse ProfileResponse { get; private set; } = null!;

    protected bool IsEditable
    {
        set
        {
            twitterField.Enabled = wordField.Enabled = deckView.EnableTouch = value;
            foreach (SceneObject pencil in pencils) pencil.SetActive(value);
        }
    }

    private string UserId => ProfileResponse.user!.userGamedata!.userId.ToString(CultureInfo.InvariantCulture);

    public virtual void Setup(GetUserProfileResponse response)
    {
        ProfileResponse = response;
        userIdText.Content = $"ID {UserId}";
        twitterField.Content = response.userProfile?.twitterId ?? "";
        wordField.Content = response.userProfile?.word ?? "";
        ShowDeck();
        ShowNumbers();
        tabs.InitializeSelectIndex(0);
        // Puts the card back on its first page, whichever one it was left on.
        OnClickLeftArrow();
        UpdateTwitterButton();
    }

    public void OnClickCopyButton()
    {
        ScreenManager.Instance.Show1ButtonDialog<IDCopyCompleteDialog>()?.Setup(UserId);
        Device.Clipboard = UserId;
    }

    /// <summary>
    /// Escaping keeps characters in the typed name from changing the address: "a/b" becomes
    /// "a%2Fb".
    /// </summary>
    public void OnClickTwitterButton() => ScreenManager.OpenPage(TWITTER_URL + Uri.EscapeDataString(GetTwitter()));

    /// <summary>
    /// Reads the field as it stands, so it has to be called again when the text changes. A name of
    /// spaces only is trimmed to nothing and hides the button.
    /// </summary>
    public void UpdateTwitterButton() => openTwitterButton.SceneObject.SetActive(GetTwitter().Length > 0);

    public void UnloadLeaderImage() => cardImage.Unload();

    public string GetTwitter() => twitterField.Content.Trim();

    public string GetWord() => wordField.Content;

    protected override void OnCreated()
    {
        userIdCopyButton.OnClick.Add(OnClickCopyButton);
        openTwitterButton.OnClick.Add(OnClickTwitterButton);
        leftArrow.OnClick.Add(OnClickLeftArrow);
        rightArrow.OnClick.Add(OnClickRightArrow);
        tabs.OnSelectedIndexChanged += OnChangeTab;
    }

    private void ShowDeck()
    {
        UserDeck[] decks = ProfileResponse.userDecks ?? [];
        UserCard[] cards = ProfileResponse.userCards ?? [];
        // The deck named in the game data wins, then the first in the list. Without any deck the
        // method ends here, and power, leader picture, unit and stamp stay as they were.
        if ((Array.Find(decks, deck => deck.deckId == ProfileResponse.user!.userGamedata!.deck) ?? decks.FirstOrDefault()) is not { } deck) return;
        var data = new DeckView.DeckData(deck, DeckView.DeckData.ConvertDeckIdToDeckIndex(deck.deckId), cards);
        deckView.Setup(data, null, null);
        deckView.SetTotalPower(data.GetTotalPowerIncluedBuff(ProfileResponse.userAreaItems, ProfileResponse.userHonors));
        if (Array.Find(cards, card => card.cardId == deck.leader) is { } leader) ShowLeader(new CardViewDataBase(leader));
    }

    private void ShowLeader(CardViewDataBase leader)
    {
        cardImage.Show(leader);
        MasterGameCharacter? person = leader.MasterCharacter;
        // The unit becomes part of a wording key: "abc" gives WORD_UNIT_ABC. Invariant casing
        // keeps the key the same whatever the language of the device.
        unitText.SetWordingText($"WORD_UNIT_{person?.unit?.ToUpperInvariant()}");
        MasterStamp? stamp = MasterDataManager.Instance.GetMasterStampMap()?.Values.FirstOrDefault(it => it.characterId1 == person?.id);
        if (stamp?.assetbundleName is { } name) leaderStamp.Load(AssetBundleNames.GetStampBundleName(name), name);
    }
}
