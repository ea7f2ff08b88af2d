namespace Velmo;

/// <summary>The first menu after the title. Its way back leads there.</summary>
public sealed class ScreenLayerLiveTop : ScreenLayer
{
    private const float FadeTime = 1, LeaderFadeTime = 0.3f;

    [Part] private readonly Text nameText = null!;
    [Part] private readonly CanvasGroup leader = null!;
    [Part] private readonly UITextureLoader leaderImage = null!;

    protected override void OnBoot()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        ShowName(UserDataManager.Instance.information);
        UserDataManager.Instance.OnUpdateUserInformation += ShowName;
        ShowLeader();
        if (SoundManager.Instance.ExistsCueName(SoundDefine.BGM_TITLE)) SoundManager.Instance.PlayBGM(SoundDefine.BGM_TITLE);
        ScreenManager.Instance.OnBackUIScreenOverride = static _ =>
            ScreenManager.Instance.WhiteOut(0, FadeTime, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title));
    }

    protected override void OnExitStart() => UserDataManager.Instance.OnUpdateUserInformation -= ShowName;

    protected override void OnWillExit()
    {
        ScreenManager.Instance.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    private void ShowName(UserInformation? player) => nameText.Content = player?.userGamedata?.name ?? "";

    /// <summary>Who leads the player's main team stands in front of the town.</summary>
    private void ShowLeader()
    {
        UserDataManager player = UserDataManager.Instance;
        UserDeck? deck = player.DeckList?.userDecks?.FirstOrDefault(it => it.deckId == player.information?.userGamedata?.deck);
        UserCard? card = deck is null ? null : player.CardMap?.GetValueOrDefault(deck.leader);
        if (card is null || MasterDataManager.Instance.GetMasterCard(card.cardId)?.assetbundleName is not { } name) return;
        leaderImage.Load(
            AssetBundleNames.GetMemberTrmCardAssetBundleName(name), AssetBundleNames.GetMemberCutoutFileName(card.defaultImage),
            _ => Motion.To(() => leader.Alpha, value => leader.Alpha = value, 1, LeaderFadeTime).On(this));
    }
}
