using System.Collections;
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>A live that a developer has begun. It needs no menus, and leads back to where it began.</summary>
public sealed class LiveVisit : Component
{
    private const int Power = 100_000;

    private bool isPlaying;
    private bool isOver;
    private bool isAutomatic;
    private AutoPlayer? player;

    public static void Begin(int song, string difficulty, float speed, bool isAutomatic)
    {
        var visit = new SceneObject(nameof(LiveVisit));
        visit.OutliveScenes();
        var live = visit.AddComponent<LiveVisit>();
        live.isAutomatic = isAutomatic;
        live.StartRoutine(live.Play(song, difficulty, speed));
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || !isAutomatic || player is not null) return;
        if (GameLoop.Current.Scenes.Find(nameof(EntryPoint))?.GetComponent<SoloLiveController>() is { } controller) player = PlayerOf(controller);
    }

    /// <summary>After everyone who has asked for another scene in this frame.</summary>
    protected override void OnLateUpdate()
    {
        if (!isOver) return;
        GameLoop.Current.Scenes.Load(nameof(Bootstrap));
        SceneObject.Destroy();
    }

    protected override void OnDestroyed()
    {
        player?.Dispose();
        if (SceneManager.ExistsInstance) SceneManager.Instance.OnExitScene -= OnExitScene;
    }

    private static AutoPlayer PlayerOf(SoloLiveController controller) =>
        new(MusicScoreFactory.Create(controller.BootData), () => controller.ChartTime);

    private IEnumerator Play(int song, string difficulty, float speed)
    {
        SingletonManager.CreateInstance<VelmoSingletonManager>();
        WordingManager.Init();
        Templates.Create<ScreenManager>();
        yield return DemoContent.Open(asks: false);

        LiveSettingData settings = LiveSettingData.LoadFromStorage();
        settings.NoteSpeed = speed;
        LiveSettingData.SaveToStorage(settings);

        int vocal = MasterDataManager.Instance.GetMasterMusicAll(song)?.musicVocals?[0].id ?? throw new ArgumentException($"There is no song {song}");
        int deck = UserDataManager.Instance.DeckList!.userDecks![0].deckId;
        var live = new FreeLiveBootData(song, difficulty, vocal, deck, []) { MusicCategory = MusicCategory.image };
        live.DeckData!.TotalPowerIncludeBuff = Power;
        live.LiveEventData = Draw(live.DeckData);
        UserDataManager.Instance.FreeLiveBootData = live;
        EntryPoint.PlayMode = PlayMode.SoloLive;
        SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
        SceneManager.Instance.OnExitScene += OnExitScene;
        isPlaying = true;
    }

    /// <summary>What a server would draw: each card's skill, and every pair of the deck that has something to say.</summary>
    private static LiveEventData Draw(LiveDeckData deck)
    {
        LiveDeckMember[] members = [.. deck.Members.OfType<LiveDeckMember>()];
        var pairs = new List<IngameComboCutin>();
        foreach (MasterIngameCutinCharacters pair in MasterDataManager.Instance.Data.ingameCutinCharacters!.Values)
        {
            int first = CardOf(pair.characterId1), second = CardOf(pair.characterId2 ?? 0);
            if (first > 0 && second > 0) pairs.Add(new IngameComboCutin { cardId1 = first, cardId2 = second, ingameCutinCharacterId = pair.id });
        }

        return new LiveEventData([.. members.Select(static member => new IngameLotterySkill { cardId = member.CardId })], [.. pairs]);

        int CardOf(int character) => members.FirstOrDefault(member => member.MasterCard?.characterId == character)?.CardId ?? 0;
    }

    private void OnExitScene() => isOver = true;
}
