namespace Velmo;

/// <summary>
/// The lights that the crowd holds: one mesh, whose shader moves and colours each of them. A timeline moves the keys, which are objects under
/// this one, "Color_00" to "Anim_07". Every light has its place in a table, and each key owns as much of that as its weight says.
/// </summary>
public sealed class PenlightParameter : Component
{
    public const int COLOR_COUNT = 8, ANIM_COUNT = 8, WEIGHT_TEX_SIZE = 128;
    public const string COLOR_OBJECT_NAME = "Color_", ANIM_OBJECT_NAME = "Anim_";
    public const float ROTATION_MULTIPLIER = 1.7f;

    private readonly Vector4[] colorArray = new Vector4[WEIGHT_TEX_SIZE];
    private readonly Matrix4x4[] animationMatrices = new Matrix4x4[ANIM_COUNT];
    private PenlightColor[] penlightColors = [];
    private PenlightAnimationKey[] animationKeys = [];
    private Material? material;

    /// <summary>How many of the crowd have their light on: 1 is everybody.</summary>
    public float ViewThreshold { get; set; } = 1;

    /// <summary>How far the lights glow into the picture around them.</summary>
    public float BloomIntensity { get; set; } = 0.5f;

    /// <summary>How strongly coloured that glow is.</summary>
    public float BloomSatMultiplier { get; set; } = 3.5f;

    /// <summary>Makes the keys. Whatever the template had under this object goes, at once.</summary>
    public void Initialize()
    {
        foreach (SceneObject child in SceneObject.Children.Where(static child => child.ActiveSelf).ToArray()) child.DestroyImmediate();
        penlightColors = CreateKeys<PenlightColor>(COLOR_OBJECT_NAME, COLOR_COUNT);
        animationKeys = CreateKeys<PenlightAnimationKey>(ANIM_OBJECT_NAME, ANIM_COUNT);
    }

    public void Reset()
    {
        Initialize();
        OnCreated();
    }

    /// <summary>Four rows of numbers, as the shader reads them.</summary>
    public static Matrix4x4 AnimKeyToMatrix(PenlightAnimationKey key) => new(
        key.ArmPitch * ROTATION_MULTIPLIER, key.ArmRoll * ROTATION_MULTIPLIER, key.HandPitch * ROTATION_MULTIPLIER, key.HandRoll * ROTATION_MULTIPLIER,
        key.YawOffset, key.ElbowPosition.Y, key.ElbowPosition.Z, key.YawRandomness,
        key.ArmLength, key.HandLength, key.CenterPosition.X, key.CenterPosition.Y,
        key.ArmRandomness.X, key.ArmRandomness.Y, key.HandRandomness.X, key.HandRandomness.Y);

    protected override void OnCreated() => material = this.GetComponent<Renderer>()?.SharedMaterial;

    protected override void OnLateUpdate()
    {
        if (material is null || penlightColors.Length == 0) return;
        for (int i = 0; i < ANIM_COUNT; i++) animationMatrices[i] = AnimKeyToMatrix(animationKeys[i]);
        ShareTable();
        material.Values.Set(ShaderPropertyID.COLOR_ARRAY_ID, colorArray);
        material.Values.Set(ShaderPropertyID.ANIMATION_KEY_ID, animationMatrices);
        material.Values.Set(ShaderPropertyID.VIEW_THRESHOLD_ID, ViewThreshold);
        material.Values.Set(ShaderPropertyID.INTENSITY_ID, BloomIntensity);
        material.Values.Set(ShaderPropertyID.BLOOM_SAT_ID, BloomSatMultiplier);
    }

    private T[] CreateKeys<T>(string name, int count) where T : PenlightKey, new()
    {
        var keys = new T[count];
        for (int i = 0; i < count; i++) keys[i] = new SceneObject($"{name}{i:00}", SceneObject).AddComponent<T>();
        return keys;
    }

    /// <summary>Each place gets a colour and, where opacity would be, the number of its movement.</summary>
    private void ShareTable()
    {
        var colors = new Shares(penlightColors);
        var movements = new Shares(animationKeys);
        for (int i = 0; i < WEIGHT_TEX_SIZE; i++)
        {
            float place = (float)i / WEIGHT_TEX_SIZE;
            Color color = penlightColors[colors.KeyAt(place)].Color;
            colorArray[i] = new Vector4(color.R, color.G, color.B, movements.KeyAt(place) / 255f);
        }
    }

    /// <summary>Walks from key to key while places go from 0 to 1.</summary>
    private ref struct Shares
    {
        private readonly ReadOnlySpan<PenlightKey> keys;
        private readonly float sum;
        private float reach;
        private int key;

        public Shares(ReadOnlySpan<PenlightKey> keys)
        {
            this.keys = keys;
            foreach (PenlightKey it in keys) sum += it.Weight;
            if (sum <= 0) sum = 1;
            reach = keys[0].Weight / sum;
        }

        public int KeyAt(float place)
        {
            while (reach < place && key + 1 < keys.Length) reach += keys[++key].Weight / sum;
            return key;
        }
    }
}
