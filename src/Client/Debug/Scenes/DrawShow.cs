using System.Collections;

namespace Velmo;

/// <summary>
/// Plays the show of a draw for any cards and dice, without a server. With a folder it films itself, a sound track included; sixty frames make a second.
/// </summary>
[Scene("The show of a draw: --set cards=2232224223 --set dice=5000,4999 --set tap=3; with --frames 900 --set film=DIR it films itself")]
public sealed class DrawShow : SceneEntryPoint
{
    private const double FramesASecond = 60;

    private WaveFile? sound;
    private ScreenLayerGachaAnimation? show;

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
        if (Film.Length > 0)
        {
            Directory.CreateDirectory(Film);
            sound = new WaveFile(Path.Join(Film, "sound.wav"));
            GameLoop.Current.Audio = AudioSystem.Stepped(new VirtualAudioOutput(sound.Write), static () => GameLoop.Current.Clock.UnscaledNow);
        }

        base.OnCreated();
    }

    protected override void OnFirstFrame()
    {
        if (Full && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        Dictionary<int, MasterCard> cards = [];
        foreach (int rarity in (int[])[2, 3, 4])
        {
            cards[rarity] = new MasterCard { id = rarity, rarity = rarity, prefix = $"A card of rarity {rarity}" };
            cards[rarity].OnAfterDeserialize();
        }

        if (!MasterDataManager.Instance.IsValid) MasterDataManager.Instance.Data = new CachedMaserDataAll { cards = cards };
        Queue<int> thrown = new(Dice);
        ScreenManager manager = GalleryPages.ShowGround();
        manager.SetScreenCoverDirect(Color.White);
        manager.ChangeUIScreen(MenuScreenType.GachaAnimation);
        show = manager.GetLayerComponent<ScreenLayerGachaAnimation>(MenuScreenType.GachaAnimation)!;
        show.Dice = _ => thrown.TryDequeue(out int number) ? number : 0;
        show.SetData(
            new UserGachaResponse { obtainPrizes = [.. Cards.Select(static card => new UserGachaSpinObtainPrize { card = new UserResource { resourceId = card - '0', resourceType = UserResource.RESOURCE_TYPE_CARD } })] },
            new MasterGachaBehavior());
        StartRoutine(Play());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        sound?.Dispose();
    }

    private IEnumerator Play()
    {
        while (show!.ScreenLayerState != ScreenLayer.State.Playing) yield return null;
        int every = (int)Math.Round(FramesASecond / Rate), tap = (int)Math.Round(Tap * FramesASecond);
        for (int frame = 0; ; frame++)
        {
            if (Tap > 0 && frame == tap) show.OnClickScreen();
            bool isTaken = Film.Length > 0 && frame % every == 0;
            GameLoop.Current.Graphics.IsResting = Film.Length > 0 && !isTaken;
            yield return Wait.EndOfFrame;
            if (isTaken) Screenshot.Save(Path.Join(Film, $"{frame / every:0000}.png"));
            yield return null;
        }
    }
}
