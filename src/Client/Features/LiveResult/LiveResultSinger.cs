namespace Velmo;

/// <summary>A singer of the deck beside the numbers, who says something about them.</summary>
public sealed class LiveResultSinger : Component
{
    private const int Praise = 1, Comfort = 2;

    [Part] private readonly UIParts3DCharacterViewer leaderChara3dViewer = null!;
    [Part] private readonly TweenBase leaderCharaInTween = null!;
    [Part] private readonly TweenBase leaderCharaOutTween = null!;
    private MasterCard? card;
    private MasterGameCharacter? character;
    private MasterGameCharacterUnit? gameCharacterUnit;
    private string voiceBundleName = "";

    public void Setup(int cardId)
    {
        MasterDataManager master = MasterDataManager.Instance;
        card = master.GetMasterCard(cardId);
        character = card is null ? null : master.GetMasterGameCharacter(card.characterId);
        leaderChara3dViewer.Initialize();
        if (card is null || character is null || CostumeUtility.GetWearingCostumeFromCard(character, card) is not { } costume)
        {
            LogUtility.LogError("MasterCardがみつからない. leaderId.{0}", cardId);
            return;
        }

        gameCharacterUnit = master.GetMasterGameCharacterUnit(character.id, costume.UnitType);
        leaderChara3dViewer.SetupCurrentEquipCostume(character.id, costume.unit, costume.bodyCostume3dId, costume.headCostume3dId);
        voiceBundleName = CharacterUtility.LoadSystemVoice(character, card);
    }

    /// <summary>Comes in with a word about the rank.</summary>
    public void Enter(string scoreRank)
    {
        leaderCharaInTween.Play(TweenBase.PlayDirection.Forward);
        if (gameCharacterUnit is not null) leaderChara3dViewer.PlayMotion(gameCharacterUnit, Model3dMotionType.Result, resetSpringBone: true);
        if (card is null || character is null || voiceBundleName.Length == 0) return;
        int line = LiveResultRankStamp.IsSuccessRank(scoreRank) ? Praise : Comfort;
        Safely.Run(() => leaderChara3dViewer.PlaySystemVoice(
            character, card.supportUnit ?? UnitNames.None, CharacterUtility.SYSTEM_VOICE_PREFIX_LIVE_RESULT, line, ReleaseVoice));
    }

    public void Leave() => leaderCharaOutTween.Play(TweenBase.PlayDirection.Forward);

    public void Release()
    {
        leaderChara3dViewer.Destroy();
        ReleaseVoice();
    }

    private void ReleaseVoice()
    {
        if (voiceBundleName.Length > 0) SoundManager.Instance.UnloadSoundBundle(voiceBundleName);
        voiceBundleName = "";
    }
}
