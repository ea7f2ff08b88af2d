/*
 * Takes a live from the choice to the way back, on an object that outlives scene changes. Begin
 * makes the object and starts Play, which signs in, builds the boot data, fetches the bundles and
 * requests the scene. After that OnUpdate keeps an automatic player if the choice wants one.
 * OnExitScene only raises a flag, on which OnLateUpdate loads the list and destroys the object.
 */
using System.Collections;

namespace Velmo;

/// <summary>A live that a developer has begun. It needs no menus, and leads back to where it began.</summary>
public sealed class LiveVisit : Component
{
    private bool isPlaying;
    private bool isOver;
    private float chartTime;
    private SoloLiveController? controller;
    private AutoPlayer? player;

    /// <summary>What was played last in this run.</summary>
    public static LiveChoice? Last { get; private set; }

    public static void Begin(LiveChoice choice)
    {
        // Static, so it outlasts the scenes: Bootstrap offers the same choice again on return, and
        // OnUpdate reads from it who plays.
        Last = choice;
        var visit = new SceneObject(nameof(LiveVisit));
        visit.OutliveScenes();
        var live = visit.AddComponent<LiveVisit>();
        live.StartRoutine(live.Play(choice));
    }

    protected override void OnUpdate()
    {
        // Play sets isPlaying as its last step, so nobody looks for the controller while downloads
        // run.
        if (!isPlaying || !Last!.IsAutomatic) return;
        controller ??= GameLoop.Current.Scenes.Find(nameof(EntryPoint))?.GetComponent<SoloLiveController>();
        if (controller is null) return;
        // A fall of more than a second counts as a restart: from 42 to 0 the player is dropped and
        // built anew below, while from 42 to 41.5 it stays.
        if (controller.ChartTime < chartTime - 1) StopPlayer(); // The song began anew.
        chartTime = controller.ChartTime;
        player ??= PlayerOf(controller);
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
        StopPlayer();
        // Asks first whether the manager still exists, so as not to call on one that is gone. If
        // Play never got as far as subscribing, the removal does nothing.
        if (SceneManager.ExistsInstance) SceneManager.Instance.OnExitScene -= OnExitScene;
    }

    private static AutoPlayer PlayerOf(SoloLiveController controller) =>
        new(MusicScoreFactory.Create(controller.BootData), () => controller.ChartTime);

    private void StopPlayer()
    {
        player?.Dispose();
        player = null;
    }

    private IEnumerator Play(LiveChoice choice)
    {
        yield return DemoContent.SignIn();
        // The choice holds a place among the song's versions, but the boot data wants the
        // version's id.
        int vocal = MasterDataManager.Instance.GetMasterMusicAll(choice.Song)?.musicVocals?[choice.Vocal].id
            ?? throw new ArgumentException($"There is no song {choice.Song}");
        int deck = UserDataManager.Instance.DeckList!.userDecks![0].deckId;
        var live = new FreeLiveBootData(choice.Song, choice.Difficulty, vocal, deck, []) { MusicCategory = choice.Background, MVQualityType = MVQualityType.High };
        live.LiveEventData = Draw(live.DeckData!);
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetPreDownloadAssetBundleNameList(live));
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetDownloadAssetBundleNameList(live));
        UserDataManager.Instance.FreeLiveBootData = live;
        // LivePanel shows any result it finds, so the old one is cleared, or it could pass for the
        // result of this live.
        UserDataManager.Instance.FreeLiveResultData = null;
        EntryPoint.PlayMode = PlayMode.SoloLive;
        SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
        SceneManager.Instance.OnExitScene += OnExitScene;
        isPlaying = true;
    }

    /// <summary>What a server would draw: each card's skill, and every pair of the deck that has something to say.</summary>
    private static LiveEventData Draw(LiveDeckData deck)
    {
        // OfType also leaves out empty places, which are null.
        LiveDeckMember[] members = [.. deck.Members.OfType<LiveDeckMember>()];
        var pairs = new List<IngameComboCutin>();
        foreach (MasterIngameCutinCharacters pair in MasterDataManager.Instance.Data.ingameCutinCharacters!.Values)
        {
            // 0 stands for nobody: CardOf returns it when no member is that character, and a
            // missing second character is looked up as 0. A pair with only one card in the deck is
            // thus left out.
            int first = CardOf(pair.characterId1), second = CardOf(pair.characterId2 ?? 0);
            if (first > 0 && second > 0) pairs.Add(new IngameComboCutin { cardId1 = first, cardId2 = second, ingameCutinCharacterId = pair.id });
        }

        return new LiveEventData([.. members.Select(static member => new IngameLotterySkill { cardId = member.CardId })], [.. pairs]);

        int CardOf(int character) => members.FirstOrDefault(member => member.MasterCard?.characterId == character)?.CardId ?? 0;
    }

    private void OnExitScene() => isOver = true;
}
