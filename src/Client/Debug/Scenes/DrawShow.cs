using System.Collections;

namespace Velmo;

/// <summary>
/// Plays the show of a draw for any cards and dice, without a server: then cards have no pictures. With a folder it films itself, a sound track
/// included; sixty frames make a second.
/// </summary>
[Scene("The show of a draw: --set cards=2232224223 --set dice=5000,4999 --set tap=3; with --frames 900 --set film=DIR it films itself")]
public sealed class DrawShow : SceneEntryPoint
{
    private const double FramesASecond = 60;

    private SceneFilm? film;
    private ScreenLayerGachaAnimation? show;

    /// <summary>The page by which a player has begun who signs in and sees real cards; none plays without a server.</summary>
    public string Player { get; set; } = "";

    /// <summary>The rarity of each card.</summary>
    public string Cards { get; set; } = "2232224223";

    /// <summary>What is thrown, in turn.</summary>
    public int[] Dice { get; set; } = [5000, 4999];

    /// <summary>The second at which somebody taps; 0 leaves it to you.</summary>
    public double Tap { get; set; }

    /// <summary>Where pictures and sound go.</summary>
    public string Film { get; set; } = "";

    /// <summary>Pictures a second.</summary>
    public double Rate { get; set; } = 2;

    /// <summary>Draws as with a graphics card, however long it takes.</summary>
    public bool Full { get; set; }

    protected override void OnCreated()
    {
        if (Film.Length > 0) film = new SceneFilm(Film, Rate);
        base.OnCreated();
    }

    protected override void OnFirstFrame()
    {
        if (Full && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        StartRoutine(Play());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        film?.Dispose();
    }

    private IEnumerator Play()
    {
        if (Player.Length > 0)
        {
            GameLoop.Current.IsPreparing = true;
            yield return Gallery.Enter(Player);
            GameLoop.Current.IsPreparing = false;
        }
        else
        {
            MasterDataManager.Instance.Data = new CachedMaserDataAll { cards = BareCards() };
        }

        Begin();
        while (show!.ScreenLayerState != ScreenLayer.State.Playing) yield return null;
        int tap = (int)Math.Round(Tap * FramesASecond);
        for (int frame = 0; ; frame++)
        {
            if (Tap > 0 && frame == tap) show.OnClickScreen();
            yield return film?.TakeFrame();
        }
    }

    private void Begin()
    {
        ILookup<int, int> cards = MasterDataManager.Instance.GetMasterCardMap()!.Values.ToLookup(static card => card.rarity, static card => card.id);
        Queue<int> thrown = new(Dice);
        ScreenManager manager = GalleryPages.ShowGround();
        manager.SetScreenCoverDirect(Color.White);
        manager.ChangeUIScreen(MenuScreenType.GachaAnimation);
        show = manager.GetLayerComponent<ScreenLayerGachaAnimation>(MenuScreenType.GachaAnimation)!;
        show.Dice = _ => thrown.TryDequeue(out int number) ? number : 0;
        show.SetData(new UserGachaResponse { obtainPrizes = [.. Cards.Select((rarity, i) => Draw(cards[rarity - '0'], i))] }, new MasterGachaBehavior());
    }

    private static UserGachaSpinObtainPrize Draw(IEnumerable<int> cards, int turn) =>
        new() { card = new UserResource(cards.ElementAt(turn % cards.Count()), UserResource.RESOURCE_TYPE_CARD, 0, 1), newFlg = turn % 3 == 0 };

    private static Dictionary<int, MasterCard> BareCards()
    {
        Dictionary<int, MasterCard> cards = [];
        foreach (int rarity in (int[])[2, 3, 4])
        {
            cards[rarity] = new MasterCard { id = rarity, rarity = rarity, prefix = $"A card of rarity {rarity}" };
            cards[rarity].OnAfterDeserialize();
        }

        return cards;
    }
}
