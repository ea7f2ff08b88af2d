namespace Velmo;

/// <summary>The last check before a music video: who dances to the song. The server hears nothing of it.</summary>
public sealed class ScreenLayerMusicVideoConfirm : ScreenLayerDeckConfirmationBase
{
    private const float AtHome = 0.4f;

    [Part] private readonly CanvasGroup band = null!;
    private bool isWarned;

    protected override MenuScreenType MusicSelect => MenuScreenType.MusicVideoSelect;

    protected override PlayMode PlayMode => PlayMode.MusicVideo;

    protected override bool AsksForNoteSpeed => false;

    protected override void OnInitComponent()
    {
        isWarned = false;
        base.OnInitComponent();
    }

    /// <summary>While the song's own cast dances, the deck stays at home.</summary>
    protected override void OnUpdate() => band.Alpha = ChosenCast is null ? 1 : AtHome;

    protected override void OnWillExit() => ScreenWillExitDone(WillExitBehaviourStatus.OK);

    /// <summary>Whoever has been told that a deck is not full starts with the next click.</summary>
    protected override void ConfirmSaving(Action onConfirm, Action onCancel)
    {
        if (isWarned || !DeckListData.ExistsDesabledSaveDeck()) onConfirm();
        else DeckUtility.ShowNotSavedDeckDialog(Warned, onCancel);

        void Warned()
        {
            isWarned = true;
            onCancel();
        }
    }

    protected override void Save(bool isForLive, Action<bool> onAnswer) => onAnswer(true);

    protected override void StartLive(int chartId)
    {
        var deck = new LiveDeckData(Array.ConvertAll(CurrentDeck.MemberDatas, static member => member.CardId));
        var bootData = new FreeLiveBootData(Song.MusicId, VocalId, deck, FormationOf(CurrentDeck.GetConvertedDeckId()), ChosenCast);
        UserDataManager.Instance.FreeLiveBootData = bootData;
        KeepCastChoice();
        Dictionary<string, string> choice = DescribeChoice();
        choice.Remove(AdjustManager.KEY_MUSIC_DIFFICULTY);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_MV_START, choice);
        EnterLive(bootData);
    }
}
