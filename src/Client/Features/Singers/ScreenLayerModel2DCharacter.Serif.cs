/*
 * Chooses and performs the lines of the character on the screen. SetupSerif gathers the lines that
 * may be said now and starts loading their voices. PlaySerif then draws one through
 * PlayMotionAndFacial and adds the voice or silent lip movement, and the talk window if it is
 * visible. A first line needs both the model and the voices, so whichever is ready last starts it.
 */
namespace Velmo;

/// <summary>What is said. A touch brings another line, another face, another gesture, and may cut into what is being said.</summary>
public sealed partial class ScreenLayerModel2DCharacter
{
    private readonly SingerVoices voices = new();
    [Part] private readonly TweenScale talkWindowPopupTween = null!;
    private List<MasterSystemLive2D> systemModel2DList = [];
    private MasterSystemLive2D? systemModel2D;

    /// <summary>Told when the player has tapped the last line away.</summary>
    public Action? OnFinishSerif { get; set; }

    /// <summary>Whether somebody stands there and has a voice.</summary>
    public bool EnablePlaySerif() => !voices.IsLoading && showedModel2D;

    public void OnClickModel2D()
    {
        if (EnablePlaySerif()) PlaySerif();
    }

    public void PlaySerif() => Safely.Run(() =>
    {
        // This call also picks the line, so with an empty list neither voice nor words follow.
        if (PlayMotionAndFacial() is not { } line) return;
        // A line without a known cue starts at the first lip level, and the talk window then moves
        // the lips through MoveLips.
        bool isSpoken = SoundManager.Instance.ExistsCueName(line.voice ?? "");
        if (isSpoken) model2DViewer.PlayVoice(line.voice!);
        else model2DViewer.LipPlay(0);
        // With the window hidden, the gesture and voice have already begun and just the words are
        // left out.
        if (!VisibleTalkWindow) return;
        talkWindow.SetWordsInfo(
            GetCharacterId(), "", line.serif ?? "", "", TalkWindow.EmotionType.Normal, OnFinishSerif, null,
            isSpoken ? null : model2DViewer.MoveLips, enableAutoClose: false);
        talkWindow.Play();
        speakerMask.Enabled = true;
        talkWindowPopupTween.Play(TweenBase.PlayDirection.Forward);
    });

    /// <summary>The words are about to pop up.</summary>
    public void InitTalkWindowScale() => talkWindowPopupTween.ToTween(0);

    /// <summary>The face changes before anything is heard.</summary>
    private MasterSystemLive2D? PlayMotionAndFacial()
    {
        if (systemModel2DList.Count == 0) return null;
        // Leaves out the line said last: after A, a list of A, B and C draws from B and C. A
        // single line may repeat, or there would be nothing to draw.
        MasterSystemLive2D[] others = [.. systemModel2DList.Where(it => it != systemModel2D || systemModel2DList.Count == 1)];
        // The index belongs to the reduced array, so the weights have to come from that array too.
        systemModel2D = others[MathUtility.GetRandomIndex([.. others.Select(static it => it.weight)])];
        model2DViewer.ChangeFacial(systemModel2D.expression ?? "");
        model2DViewer.ChangeMotion(systemModel2D.motion ?? "");
        return systemModel2D;
    }

    private void SetupSerif(SetupType type)
    {
        string table = type == SetupType.LoginBonus ? nameof(MasterLoginBonusLive2D) : nameof(MasterSystemLive2D);
        systemModel2DList = type == SetupType.LoginBonus ? FindLoginBonusLines() : MasterDataManager.Instance.GetMasterSystemLive2D(GetCharacterId(), GetUnitType()) ?? [];
        // Drops nothing, but logs when the table gave no lines at all. The later passes log when
        // they are the one that emptied the list, so one setup logs at most one error.
        Keep("", static _ => true);
        Keep("期間内の", static line => TimeUtility.IsWithinCurrentTime(line.publishedAt, line.closedAt));
        Keep("重みのついた", static line => line.weight > 0);
        if (systemModel2DList.Count == 0) InitTalkWindowScale();
        bool isSilent = !ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice;
        // An empty list still unloads the former voices, but OnFinishedLoadVoice is then not
        // called and OnShowedCharacter starts the first line.
        voices.Load(isSilent ? [] : systemModel2DList.Select(static line => line.assetbundleName ?? ""), OnFinishedLoadVoice);

        void Keep(string which, Func<MasterSystemLive2D, bool> isKept)
        {
            bool hadAny = which.Length == 0 || systemModel2DList.Count > 0;
            systemModel2DList = [.. systemModel2DList.Where(isKept)];
            if (hadAny && systemModel2DList.Count == 0)
                LogUtility.LogError("{0}{1}リストが見つからない. CharacterId.{2} UnitType.{3}", which, table, GetCharacterId(), GetUnitType());
        }
    }

    private List<MasterSystemLive2D> FindLoginBonusLines() =>
    [
        .. (MasterDataManager.Instance.GetLoginBonusSystemLive2Ds(GetCharacterId(), GetUnitType()) ?? []).Select(static line => new MasterSystemLive2D
        {
            id = line.id, characterId = line.characterId, unit = line.unit, serif = line.serif, assetbundleName = line.assetbundleName,
            voice = line.voice, motion = line.motion, expression = line.expression, publishedAt = line.publishedAt, closedAt = line.closedAt,
            weight = line.weight,
        }),
    ];

    private void OnFinishedLoadVoice()
    {
        // If the model is not there yet, OnShowedCharacter speaks instead once it finds the voices
        // loaded.
        if (showedModel2D && VisibleTalkWindow) PlaySerif();
    }
}
