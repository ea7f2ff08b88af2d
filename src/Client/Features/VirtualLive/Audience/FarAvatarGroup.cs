namespace Velmo;

/// <summary>
/// The hall full of people. Seven of them move, and everybody else stands as one of these does, jumps with it, and has a coat, a place and lights of their own.
/// </summary>
public sealed partial class FarAvatarGroup : Component
{
    public const int OriginalModelCount = 7, CloneModelCount = 3000;

    internal const string BodyBundle = "low_right";
    private const float Spread = 0.2f, MostYaw = 10, ThingShare = 0.5f;
    private const int PlaceSeed = 2;

    private readonly FarBaseAvatar[] baseAvatars = new FarBaseAvatar[OriginalModelCount];
    private Audience audience = null!;
    private BundleReader? bundle;
    private VirtualLiveSetting setting = null!;
    private RandomNumbers places = new(PlaceSeed);
    private double now;

    /// <summary>How many are shown.</summary>
    public int Shown { get; private set; }

    public void Setup(VirtualLiveSetting setting)
    {
        this.setting = setting;
        for (int i = 0; i < baseAvatars.Length; i++)
        {
            baseAvatars[i] = new SceneObject("FarAvatar", SceneObject).AddComponent<FarBaseAvatar>();
            baseAvatars[i].Setup(BodyBundle, (float)i / (baseAvatars.Length - 1));
        }

        audience = new SceneObject("Clone", SceneObject).AddComponent<Audience>();
        bundle = BundleReader.Open(AssetBundleNames.GetVirtualLiveAvatarBundleName(BodyBundle));
        audience.Load(bundle!.Assets!, OriginalModelCount, baseAvatars[0].MeshRenderer.Bones.Length);
        audience.Seat(Dress());
    }

    /// <summary>Everybody leaves.</summary>
    public void InitializeFarAvatars()
    {
        for (int i = 0; i < CloneModelCount; i++) audience.Change(i, audience.People[i] with { IsShown = false });
        (Shown, places) = (0, new RandomNumbers(PlaceSeed));
    }

    /// <summary>Somebody comes, and looks towards a place.</summary>
    /// <returns>Where they stand; none when all are there already.</returns>
    public Vector3? Relayout(Vector3 position, Vector3 centerPosition, int index)
    {
        if (index >= CloneModelCount) return null;
        Vector3 way = centerPosition - position;
        Vector3 place = position + new Vector3(places.Range(-Spread, Spread), setting.HeightFarAvatarOffset, places.Range(-Spread, Spread));
        audience.Change(index, audience.People[index] with { Place = place, Turn = MathF.Atan2(way.X, way.Z) + float.DegreesToRadians(places.Range(-MostYaw, MostYaw)), IsShown = true });
        Shown++;
        return place;
    }

    public Vector3? GetAvatar(int index) => index < CloneModelCount ? audience.People[index].Place : null;

    /// <summary>Anybody before the stage; none in an empty hall.</summary>
    public Vector3? GetRandomActiveAvatar()
    {
        int count = 0;
        Vector3? found = null;
        foreach (ref readonly Listener one in audience.People)
            if (one is { IsShown: true, Place.Z: < 0 } && RandomNumbers.General.Range(0, ++count) == 0) found = one.Place;
        return found;
    }

    /// <summary>Once a frame: the crowd makes room for whoever has come.</summary>
    /// <param name="followed">Whom the camera looks at over their shoulder.</param>
    public void SetVisitors(VirtualLivePlayerManager visitors, Vector3? followed)
    {
        audience.Visitors.Clear();
        foreach (IVirtualLivePlayer player in visitors.Players) audience.Visitors.Add(player.Transform.Position);
        audience.Followed = followed;
    }

    /// <inheritdoc cref="FarBaseAvatar.ChangeMotion"/>
    public void ChangeMotion(MasterAvatarMotion motion, float fadeTime, float late = 0)
    {
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.ChangeMotion(motion, fadeTime, late);
    }

    public void StartAdjustRhythm()
    {
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.StartAdjustRhythm();
    }

    public void EndAdjustRhythm()
    {
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.EndAdjustRhythm();
    }

    public void UpdateRhythm(in MusicScoreInfo info, AvatarEvent? it)
    {
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.UpdateRhythm(info, it);
    }

    /// <summary>Once a frame: all that they do follows from what time it is.</summary>
    /// <param name="now">Seconds of the evening.</param>
    public void ShowAt(double now)
    {
        this.now = now;
        foreach (FarBaseAvatar avatar in baseAvatars) avatar.ShowAt(now);
        Jump();
        ChangeLateColors();
    }

    protected override void OnLateUpdate()
    {
        int length = audience.Poses.Length / OriginalModelCount;
        for (int i = 0; i < baseAvatars.Length; i++) baseAvatars[i].BakeMesh(audience.Poses.AsSpan(i * length, length), HeightOf(i));
    }

    protected override void OnDestroyed() => bundle?.Dispose();

    /// <summary>Whoever comes looks the same each evening.</summary>
    private Listener[] Dress()
    {
        var random = new RandomNumbers(1);
        MasterAvatarSkinColor[] skins = MasterDataManager.Instance.GetMasterAvatarSkinColorAll() ?? [];
        var people = new Listener[CloneModelCount];
        for (int i = 0; i < people.Length; i++)
        {
            Color color = ownColors[i] = PenlightColorData.GetRandom(UnitType.vokari, random).MasterPenlightColor.Color;
            people[i] = new Listener
            {
                Pose = i % OriginalModelCount, Size = random.Range(0.94f, 1.05f), Coat = random.Range(0, audience.CoatCount), Thing = random.Range(0f, 1) < ThingShare ? random.Range(1, audience.ThingCount + 1) : 0,
                Skin = skins.Length == 0 ? Color.White : skins[random.Range(0, skins.Length)].Color, Left = color, Right = color,
            };
        }

        return people;
    }
}
