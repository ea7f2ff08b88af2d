namespace Velmo;

/// <summary>The choice of a song for a challenge live, with the character who plays it.</summary>
public sealed class ScreenLayerChallengeLiveMusicSelect : ScreenLayerSoloLiveMusicSelectBase
{
    [Part] private readonly SceneObject characterInfoRoot = null!;
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomText characterNameText = null!;
    private int characterId;

    protected override string LiveType => MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE;

    protected override MenuScreenType NextUIForward => MenuScreenType.ChallengeLiveFinalConfirm;

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back.
        if (ScreenManager.Instance.GetBootData<int>() is > 0 and int chosen) characterId = chosen;
        base.OnBoot();
    }

    protected override void OnInitComponent()
    {
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.M);
        MasterGameCharacter? character = MasterDataManager.Instance.GetMasterGameCharacter(characterId);
        if (character is null) LogUtility.LogError("MasterGameCharacterが見つからない. characterId.{0}", characterId);
        characterNameText.Content = (character?.firstName ?? "").Trim();
        base.OnInitComponent();
    }

    protected override void Decide(MusicViewDataBase song)
    {
        ScreenManager.Instance.BootArgObject = new MusicSelectDataShip(DifficultyType, song, CategoryTabType.ALL) { ChallengerId = characterId };
        ScreenManager.Instance.PushUIScreen(NextUIForward);
    }

    /// <summary>What opens a locked song takes the place of the character.</summary>
    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        characterInfoRoot.SetActive(SelectMusicCellData?.IsReleased(DifficultyType) ?? true);
    }
}
