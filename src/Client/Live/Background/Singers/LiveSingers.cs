using System.Collections;

namespace Velmo;

/// <summary>
/// Those who sing stand beside the lanes, one on each side, whatever the window's shape. What they do follows from the time of the song: they
/// stand still with it, and begin anew with it.
/// </summary>
public sealed class LiveSingers : Component
{
    /// <summary>The lanes appear a little later.</summary>
    private const float Entrance = 5.4f;

    /// <summary>Seconds before a line in which its singer steps forward and takes the microphone up.</summary>
    private const float Ahead = 1.4f;

    [Part] private readonly CanvasGroup floor = null!;
    private readonly List<Model2DModelLoader> loaders = [];
    private readonly List<LiveSinger> singers = [];
    private SongVoice voice = new();
    private Func<float> clock = static () => 0;

    public bool HasSomebody => singers.Count > 0;

    /// <summary>Before the song they are there at once, so that nothing about them is a first time later.</summary>
    public bool IsRehearsing { get; set; }

    /// <summary>How far everybody stands in golden light, from 0 to 1.</summary>
    public float Fever { get; set; }

    /// <summary>How much lower than usual they stand: counters above them take more room when a party plays.</summary>
    public float Below { get; set; }

    /// <summary>The bundles of whoever is seen, in the order of their lines.</summary>
    public static IEnumerable<string> NamesOf(LiveBootDataBase live) => PeopleOf(live).Select(NameOf);

    /// <summary>For a routine. Whoever cannot be had leaves a free place.</summary>
    /// <param name="clock">Seconds of the song.</param>
    public IEnumerator Load(SongVoice voice, LiveBootDataBase live, Func<float> clock)
    {
        foreach (int person in PeopleOf(live))
        {
            string name = NameOf(person);
            var loader = new Model2DModelLoader(name);
            loaders.Add(loader);
            yield return loader.LoadAssetBundleAsync(name);
            if (loader.TakePose() is not { } pose) continue;
            var place = new SceneObject(name, SceneObject);
            Puppet puppet = place.AddComponent<Puppet>();
            (puppet.Pose, puppet.Pictures, puppet.SortingOrder) = (pose, loader.Textures!, singers.Count + 2);
            SingerLight light = new SceneObject("light", SceneObject).AddComponent<SingerLight>();
            light.Color = ColorUtility.GetCharacterColor(person);
            LiveSinger singer = place.AddComponent<LiveSinger>();
            singer.Below = Below;
            singer.Setup(puppet, light, isRight: singers.Count > 0);
            singers.Add(singer);
        }

        (this.voice, this.clock) = (voice, clock);
    }

    /// <summary>After everything has come to rest for this frame, and before puppets bend.</summary>
    protected override void OnLateUpdate()
    {
        if (voice.parts.Length == 0) return;
        float time = clock();
        int part = 0, next = 0;
        while (part < voice.parts.Length - 1 && voice.parts[part + 1].time <= time) part++;
        while (next < voice.notes.Length - 1 && voice.notes[next].end + 0.05f < time) next++;
        bool isThere = IsRehearsing || time > Entrance && (voice.parts[part].lift > 0 || part < voice.parts.Length - 1);
        float presence = 0;
        for (int i = 0; i < singers.Count; i++)
        {
            SongVoiceNote? note = next < voice.notes.Length ? voice.notes[next] : null;
            bool leads = note is not null && (note.turn < 0 || note.turn % singers.Count == i);
            singers[i].Fever = Fever;
            singers[i].Move(time, voice.parts[part], leads && note!.time < time + 4 ? note : null, isThere, leads && note!.time < time + Ahead);
            presence = MathF.Max(presence, singers[i].Presence);
        }

        floor.Alpha = presence;
    }

    /// <summary>A challenge belongs to one singer, whoever has recorded the song.</summary>
    private static IEnumerable<int> PeopleOf(LiveBootDataBase live) => live is ChallengeLiveBootData { CharacterId: var one } ? [one] : (live.MusicData?.Vocal?.characters ?? [])
        .Where(static it => it.CharacterType == CharacterType.game_character).OrderBy(static it => it.seq).Take(2).Select(static it => it.characterId);

    private static string NameOf(int person) => AssetBundleNames.GetLive2DModelName($"chr_{person:000}_stage");

    protected override void OnDestroyed()
    {
        foreach (Model2DModelLoader loader in loaders) loader.Destroy();
    }
}
