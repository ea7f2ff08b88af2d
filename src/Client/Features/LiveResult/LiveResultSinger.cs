/*
 * Shows the card's character as a 3D model or, when graphics are drawn in software, as a 2D
 * puppet, and lets it react to the score rank. Setup must come first: it finds card, character and
 * costume and loads the voice bundle. Enter then plays motion and voice on the model at once,
 * while the puppet, fetched in OnEnabled, may still be loading, so its reaction is kept in greet.
 * Release drops both viewers and the voice.
 */
namespace Velmo;

/// <summary>
/// A singer of the deck beside the numbers, who says something about them. Where a processor draws, the drawn puppet stands there: a model would
/// keep the numbers waiting.
/// </summary>
public sealed class LiveResultSinger : Component
{
    private const int Praise = 1, Comfort = 2;
    private const string Cheer = "happy-cheer", Nod = "normal-nod";

    [Part] private readonly UIParts3DCharacterViewer leaderChara3dViewer = null!;
    [Part] private readonly UIPartsModel2DCharacterViewer puppet = null!;
    [Part] private readonly TweenBase leaderCharaInTween = null!;
    [Part] private readonly TweenBase leaderCharaOutTween = null!;
    private MasterCard? card;
    private MasterGameCharacter? character;
    private MasterGameCharacterUnit? gameCharacterUnit;
    private Action? greet;
    private string voiceBundleName = "";

    private static bool IsPuppet => GameLoop.Current.Graphics.DrawsInSoftware;

    public void Setup(int cardId)
    {
        MasterDataManager master = MasterDataManager.Instance;
        card = master.GetMasterCard(cardId);
        character = card is null ? null : master.GetMasterGameCharacter(card.characterId);
        // A greeting left from an earlier Setup must not be spoken by the next character.
        greet = null;
        if (!IsPuppet) leaderChara3dViewer.Initialize();
        if (card is null || character is null || CostumeUtility.GetWearingCostumeFromCard(character, card) is not { } costume)
        {
            LogUtility.LogError("MasterCardがみつからない. leaderId.{0}", cardId);
            return;
        }

        gameCharacterUnit = master.GetMasterGameCharacterUnit(character.id, costume.UnitType);
        if (!IsPuppet) leaderChara3dViewer.SetupCurrentEquipCostume(character.id, costume.unit, costume.bodyCostume3dId, costume.headCostume3dId);
        voiceBundleName = CharacterUtility.LoadSystemVoice(character, card);
    }

    /// <summary>Comes in with a word about the rank.</summary>
    public void Enter(string scoreRank)
    {
        leaderCharaInTween.Play(TweenBase.PlayDirection.Forward);
        // Without a card or character the tween still plays, but nobody acts or speaks.
        if (card is null || character is null) return;
        bool isSuccess = LiveResultRankStamp.IsSuccessRank(scoreRank);
        (string unit, int line) = (card.supportUnit ?? UnitNames.None, isSuccess ? Praise : Comfort);
        if (IsPuppet)
        {
            // Kept rather than run, because the puppet may not be shown yet; the callback given in
            // OnEnabled runs it later.
            greet = () =>
            {
                puppet.Act(isSuccess ? Cheer : Nod);
                if (voiceBundleName.Length > 0)
                    puppet.PlayVoice(CharacterUtility.GetSystemVoiceName(character, unit, CharacterUtility.SYSTEM_VOICE_PREFIX_LIVE_RESULT, line));
            };
            // The puppet was ready before Enter, so its callback has already found greet empty.
            if (puppet.CurrentStatus == ViewerStatus.Show) greet();
            return;
        }

        if (gameCharacterUnit is not null) leaderChara3dViewer.PlayMotion(gameCharacterUnit, Model3dMotionType.Result, resetSpringBone: true);
        // An empty name means that no voice bundle is held, so there is nothing to play.
        if (voiceBundleName.Length == 0) return;
        Safely.Run(() => leaderChara3dViewer.PlaySystemVoice(character, unit, CharacterUtility.SYSTEM_VOICE_PREFIX_LIVE_RESULT, line, ReleaseVoice));
    }

    /// <summary>The first page is there: nobody is fetched for a hidden screen.</summary>
    protected override void OnEnabled()
    {
        if (!IsPuppet || character is null) return;
        puppet.Initialize();
        // The callback reads greet only when it runs, so Enter may come before or after the puppet
        // is ready.
        puppet.SetupCharacter(character.id, character.UnitType, () => greet?.Invoke());
    }

    public void Leave() => leaderCharaOutTween.Play(TweenBase.PlayDirection.Forward);

    public void Release()
    {
        leaderChara3dViewer.Destroy();
        puppet.Destroy();
        ReleaseVoice();
    }

    private void ReleaseVoice()
    {
        // Clearing the name makes a second call do nothing: the voice playback is given this
        // method too, and Release calls it again.
        if (voiceBundleName.Length > 0) SoundManager.Instance.UnloadSoundBundle(voiceBundleName);
        voiceBundleName = "";
    }
}
