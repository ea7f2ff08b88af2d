namespace Velmo;

/// <summary>What one hears of the square: its water, and people, the more of them there are.</summary>
public sealed class SquareSounds : Component
{
    private const string Murmur = "SQUARE_Murmur", Water = "SQUARE_Water", Fountain = "SQUARE_Fountain", Doors = "SE_SQUARE_DOORS";

    /// <summary>So many people are as loud as it gets, and so far off the water cannot be heard any more.</summary>
    private const float Crowd = 12, Hearing = 14, Least = 0.15f;

    /// <summary>What is loud now becomes soft in so many seconds, and the other way round.</summary>
    private const float FadeTime = 2.5f, SmallestChange = 0.01f;

    private static readonly string[] Loops = ["SE_SQUARE_MURMUR", "SE_SQUARE_WATER", "SE_SQUARE_FOUNTAIN"];

    private readonly Dictionary<string, (float Now, float Told)> levels = [];
    private uint[] playbacks = [];

    public static string Bundle => AssetBundleNames.GetVirtualLiveSEBundleName("se_square");

    public bool IsOpen { get; set; }

    /// <summary>A short sound, unless there is none yet.</summary>
    public static void Play(string cueName)
    {
        if (SoundManager.Instance.ExistsCueName(cueName)) SoundManager.Instance.PlayVirtualLiveSEOneShot(cueName, 0);
    }

    public void Open() => Play(Doors);

    protected override void OnCreated()
    {
        if (AssetBundleNames.ExistsDownloadedBundleFile(Bundle)) SoundManager.Instance.LoadSoundBundleAsync(Bundle, Begin);
    }

    protected override void OnUpdate()
    {
        if (playbacks.Length == 0 || VirtualLivePlayerManager.Instance.OrNone() is not { } people) return;
        int count = 0;
        foreach (IVirtualLivePlayer player in people.Players)
            if (!player.IsMine && player.State.CurrentPlace == people.HandlingPlace) count++;
        float near = 0.4f;
        if (people.MyPlayer is { } me)
        {
            Vector3 place = me.Transform.Position;
            near = Math.Clamp(1 - Vector2.Distance(new(place.X, place.Z), SquarePlan.Instance.Ring) / Hearing, Least, 1);
        }

        Turn(Murmur, Math.Min(1, count / Crowd));
        Turn(Water, near);
        Turn(Fountain, IsOpen ? near : 0);
    }

    protected override void OnDestroyed()
    {
        if (!SoundManager.ExistsInstance) return;
        foreach (uint playback in playbacks) SoundManager.Instance.StopSE(playback);
        SoundManager.Instance.UnloadSoundBundle(Bundle);
    }

    private void Begin(bool isLoaded)
    {
        if (isLoaded && this.IsAlive()) playbacks = [.. Loops.Where(SoundManager.Instance.ExistsCueName).Select(static it => SoundManager.Instance.PlayVirtualLiveSE(it))];
    }

    private void Turn(string control, float wanted)
    {
        (float now, float told) = levels.GetValueOrDefault(control, (0, -1));
        now += Math.Clamp(wanted - now, -Time.DeltaTime / FadeTime, Time.DeltaTime / FadeTime);
        if (MathF.Abs(now - told) > SmallestChange || (now == wanted && told != now)) SoundManager.Instance.UpdateVirtualLiveAisac(control, told = now);
        levels[control] = (now, told);
    }
}
