namespace Velmo;

/// <summary>
/// Thousands who listen, drawn from a few meshes in a few draw calls. They share some poses, so that only these are worked out; each of them is three rows of
/// numbers. Whoever is out of the picture is not sent.
/// </summary>
public sealed class Audience : Renderer
{
    /// <summary>Lights lie over everything solid.</summary>
    private const int GlowOrder = 6;

    private const float LightLength = 0.36f;
    private const string FarThing = "_far.glb";

    /// <summary>Among the joints of everybody.</summary>
    private const int LeftHand = 5, RightHand = 7;

    private static readonly ValueName NearValue = "_Near";

    /// <summary>So much room is left around a visitor, in metres.</summary>
    private const float Room = 0.72f;

    private readonly List<(Mesh Near, Mesh Far, Material Material, Material FarMaterial)> things = [];
    private Listener[] people = [];

    /// <summary>By what they wear, so that each kind of thing is one draw call. Their rows lie in the same sequence, and <see cref="ranks"/> tells where.</summary>
    private int[] order = [];

    private int[] ranks = [];
    private Vector4[] rows = [], near = [], far = [];
    private int[] nearRuns = [], farRuns = [];
    private Mesh nearMesh = null!, farMesh = null!, lights = null!, glow = null!;
    private Material coat = null!, farCoat = null!, lightMaterial = null!, glowMaterial = null!;
    private int bones;

    /// <summary>Up to so many metres away a face and a line around everybody can be seen, by a camera that sees 53 degrees.</summary>
    public float NearReach { get; set; } = 9;

    /// <summary>The rows of all poses, one after the other: see <see cref="DrawList.WriteBone"/>.</summary>
    public Vector4[] Poses { get; private set; } = [];

    public int ThingCount => things.Count;

    public int CoatCount => (int)coat.Values.Float("_Coats");

    /// <summary>How many were drawn by the last camera, and how many of them closely.</summary>
    public (int All, int Near) Drawn { get; private set; }

    public ReadOnlySpan<Listener> People => people;

    /// <summary>Who is in the hall as well. The crowd makes room for them.</summary>
    public List<Vector3> Visitors { get; } = [];

    /// <summary>Whom the camera looks at over their shoulder: nobody stands between. None where it is their eyes.</summary>
    public Vector3? Followed { get; set; }

    /// <param name="bundle">Has the meshes, and one of each thing that they wear.</param>
    public void Load(AssetSet bundle, int poses, int bones)
    {
        this.bones = bones;
        Poses = new Vector4[poses * bones * DrawList.BoneRows];
        (nearMesh, farMesh, lights) = (bundle.Load<Mesh>("figure")!, bundle.Load<Mesh>("far")!, bundle.Load<Mesh>("lights")!);
        (coat, lightMaterial) = (bundle.Load<Material>("coat")!, bundle.Load<Material>("lights")!);
        farCoat = CreateFar(coat);
        glowMaterial = new Material(Shader.Find("Velmo/AudienceGlow"));
        coat.Values.Texture(ShaderPropertyID.MAIN_TEX_ID)?.MipmapLevels = 4;
        foreach (string file in bundle.Files.Where(static file => file.EndsWith(FarThing, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            string name = file[..^FarThing.Length];
            var material = bundle.Load<Material>(name)!;
            things.Add((bundle.Load<Mesh>(name)!, bundle.Load<Mesh>($"{name}_far")!, material, CreateFar(material)));
        }

        glow = PenlightGlow.CreateMesh(LightLength, (new Vector3(-0.28f, 0.325f, 0.025f), LeftHand), (new Vector3(0.28f, 0.325f, 0.025f), RightHand));
    }

    public void Seat(Listener[] all)
    {
        people = all;
        order = [.. Enumerable.Range(0, all.Length).OrderBy(i => all[i].Thing)];
        ranks = new int[all.Length];
        for (int i = 0; i < order.Length; i++) ranks[order[i]] = i;
        rows = new Vector4[all.Length * DrawList.CopyRows];
        (near, far, nearRuns, farRuns) = (new Vector4[rows.Length], new Vector4[rows.Length], new int[things.Count + 1], new int[things.Count + 1]);
        for (int i = 0; i < all.Length; i++) Change(i, all[i]);
    }

    /// <summary>Changes somebody, for instance the colour of a light.</summary>
    public void Change(int number, in Listener listener)
    {
        people[number] = listener;
        listener.Write(rows.AsSpan(ranks[number] * DrawList.CopyRows));
    }

    protected override void OnDestroyed() => glow.OrNone()?.DestroyImmediate();

    /// <summary>What a camera does with it, for whoever measures that.</summary>
    internal void AddTo(DrawList list, Camera camera) => Draw(list, camera);

    protected override void Draw(DrawList list, Camera camera)
    {
        (int away, int close) = Choose(camera);
        Drawn = (away + close, close);
        if (away + close == 0) return;
        int poses = list.AddRows(Poses.Length, out Span<Vector4> sentPoses);
        Poses.CopyTo(sentPoses);
        int copies = list.AddRows((away + close) * DrawList.CopyRows, out Span<Vector4> sent);
        near.AsSpan(0, close * DrawList.CopyRows).CopyTo(sent);
        far.AsSpan(0, away * DrawList.CopyRows).CopyTo(sent[(close * DrawList.CopyRows)..]);

        int farCopies = copies + close * DrawList.CopyRows;
        list.AddCopies(nearMesh, poses, bones, copies, close, coat);
        list.AddCopies(farMesh, poses, bones, farCopies, away, farCoat);
        for (int i = 0, nearBy = nearRuns[0], farOff = farRuns[0]; i < things.Count; i++)
        {
            list.AddCopies(things[i].Near, poses, bones, copies + nearBy * DrawList.CopyRows, nearRuns[i + 1], things[i].Material);
            list.AddCopies(things[i].Far, poses, bones, farCopies + farOff * DrawList.CopyRows, farRuns[i + 1], things[i].FarMaterial);
            (nearBy, farOff) = (nearBy + nearRuns[i + 1], farOff + farRuns[i + 1]);
        }

        list.AddCopies(lights, poses, bones, copies, close, lightMaterial);
        glowMaterial.Values.Set(NearValue, ReachOf(camera));
        list.Order = new DrawOrder(SortingLayer, SortingOrder + GlowOrder);
        list.AddCopies(glow, poses, bones, copies, away + close, glowMaterial);
    }

    /// <summary>A longer lens sees farther.</summary>
    private float ReachOf(Camera camera) => NearReach * 0.5f / MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2);

    /// <summary>Who is in the picture, near and far apart.</summary>
    private (int Far, int Near) Choose(Camera camera)
    {
        Array.Clear(nearRuns);
        Array.Clear(farRuns);
        Transform eye = camera.Transform;
        Vector3 at = eye.Position, ahead = eye.Forward, right = eye.Right, up = eye.Up;
        float high = MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2), wide = high * camera.Aspect, reach = ReachOf(camera);
        float slantX = MathF.Sqrt(1 + wide * wide) * 1.3f, slantY = MathF.Sqrt(1 + high * high) * 1.3f;
        int away = 0, close = 0;
        Vector3 toMiddle = new Vector3(0, 0.7f, 0) - at;
        for (int i = 0; i < order.Length; i++)
        {
            ReadOnlySpan<Vector4> row = rows.AsSpan(i * DrawList.CopyRows, DrawList.CopyRows);
            Vector3 way = row[0].AsVector3() + toMiddle;
            float depth = Vector3.Dot(way, ahead);
            if (depth < -1.2f || MathF.Abs(Vector3.Dot(way, right)) > MathF.Max(depth, 0) * wide + slantX || MathF.Abs(Vector3.Dot(way, up)) > MathF.Max(depth, 0) * high + slantY) continue;
            ref readonly Listener one = ref people[order[i]];
            if (!one.IsShown) continue;
            bool isClose = depth < reach;
            if (isClose && Followed is { } followed && IsBetween(one.Place, at, followed)) continue;
            Span<Vector4> sent = (isClose ? near : far).AsSpan((isClose ? close++ : away++) * DrawList.CopyRows);
            row.CopyTo(sent);
            if (isClose) sent[0] = MakeRoom(sent[0]);
            (isClose ? nearRuns : farRuns)[one.Thing]++;
        }

        return (away, close);
    }

    private static Material CreateFar(Material near)
    {
        var far = new Material(Shader.Find("Velmo/AudienceFar"));
        far.Values.CopyFrom(near.Values);
        return far;
    }

    private static bool IsBetween(Vector3 place, Vector3 eye, Vector3 followed)
    {
        Vector2 way = new(followed.X - eye.X, followed.Z - eye.Z), at = new(place.X - eye.X, place.Z - eye.Z);
        float length = way.Length(), along = Vector2.Dot(at, way) / length;
        return along > -1 && along < length - 0.3f && MathF.Abs(at.X * way.Y - at.Y * way.X) / length < 0.55f;
    }

    private Vector4 MakeRoom(Vector4 stand)
    {
        foreach (Vector3 visitor in Visitors)
        {
            Vector2 away = new(stand.X - visitor.X, stand.Z - visitor.Z);
            float distance = away.Length();
            if (distance >= Room) continue;
            away = distance < 0.01f ? new Vector2(Room, 0) : away * (Room / distance);
            (stand.X, stand.Z) = (visitor.X + away.X, visitor.Z + away.Y);
        }

        return stand;
    }
}
