namespace Velmo;

/// <summary>A singer of the deck beside the numbers, who says something about them.</summary>
public sealed class LiveResultSinger : Component
{
    private const int Praise = 1, Comfort = 2;

    [Part] private readonly UITextureLoader cutout = null!;
    [Part] private readonly TweenBase leaderCharaInTween = null!;
    [Part] private readonly TweenBase leaderCharaOutTween = null!;
    private MasterCard? card;
    private MasterGameCharacter? character;
    private string voiceBundleName = "";

    public void Setup(int cardId)
    {
        card = MasterDataManager.Instance.GetMasterCard(cardId);
        character = card is null ? null : MasterDataManager.Instance.GetMasterGameCharacter(card.characterId);
        if (card?.assetbundleName is not { } name || character is null)
        {
            LogUtility.LogError("MasterCardがみつからない. leaderId.{0}", cardId);
            return;
        }

        string picture = UserDataManager.Instance.GetCard(cardId)?.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL;
        cutout.Load(AssetBundleNames.GetMemberTrmCardAssetBundleName(name), AssetBundleNames.GetMemberCutoutFileName(picture));
        voiceBundleName = CharacterUtility.LoadSystemVoice(character, card);
    }

    /// <summary>Comes in with a word about the rank.</summary>
    public void Enter(string scoreRank)
    {
        leaderCharaInTween.Play(TweenBase.PlayDirection.Forward);
        if (card is null || character is null || voiceBundleName.Length == 0) return;
        int line = LiveResultRankStamp.IsSuccessRank(scoreRank) ? Praise : Comfort;
        Safely.Run(() => CharacterUtility.PlaySystemVoice(
            character, card.supportUnit ?? UnitNames.None, CharacterUtility.SYSTEM_VOICE_PREFIX_LIVE_RESULT, line, Release));
    }

    public void Leave() => leaderCharaOutTween.Play(TweenBase.PlayDirection.Forward);

    public void Release()
    {
        if (voiceBundleName.Length > 0) SoundManager.Instance.UnloadSoundBundle(voiceBundleName);
        voiceBundleName = "";
    }
}
