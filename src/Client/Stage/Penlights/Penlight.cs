/*
 * Moves a single penlight by giving its material a movement baked into a texture and the time
 * elapsed in bars. OnEnabled swaps the renderer's material for a private copy, which SetMotion,
 * SetColor and OnLateUpdate write to, and OnDisabled puts the old one back. Without that copy a
 * colour is dropped, so it has to be set while the penlight is enabled, and again after each new
 * enabling.
 */
namespace Velmo.Live;

/// <summary>A penlight by itself, which moves in time with a song.</summary>
public sealed class Penlight : Component
{
    public enum MotionType
    {
        Swing, Wave, Sasage, Idle,
    }

    private MotionType currentMotionType;
    private PenlightAnimation? currentMotion;
    private Texture? currentAnimationTex;
    private Material? custom, original;
    private Renderer? meshRenderer;
    private float currentTime;

    public MotionType Motion { get; set; }

    public float Bpm { get; set; } = 120;

    /// <summary>In a bar.</summary>
    public float Beat { get; set; } = 4;

    public PenlightAnimation? SwingMotion { get; set; }

    public PenlightAnimation? WaveMotion { get; set; }

    public PenlightAnimation? SasageMotion { get; set; }

    public PenlightAnimation? IdleMotion { get; set; }

    public void SetMotion(PenlightAnimation? motion)
    {
        if (motion is null) return;
        currentMotion = motion;
        // CreateTexture makes a new texture on each call and this penlight owns it, so the old one
        // would leak if it stayed.
        currentAnimationTex?.DestroyImmediate();
        currentAnimationTex = motion.CreateTexture();
        custom?.Values.Set(ShaderPropertyID.ANIM_TEX_ID, currentAnimationTex);
        custom?.Values.Set(ShaderPropertyID.SWING_OFFEST_ID, motion.OffsetTime);
    }

    /// <param name="offsetX">Where the colour lies in the material's picture.</param>
    public void SetColor(float offsetX) => custom?.Values.Set(ShaderPropertyID.MAIN_TEX_ST_ID, new Vector4(1, 1, offsetX, 0));

    protected override void OnEnabled()
    {
        meshRenderer ??= this.GetComponent<Renderer>();
        if (meshRenderer is null) return;
        original ??= meshRenderer.SharedMaterial;
        meshRenderer.SharedMaterial = custom = original?.Copy();
        if (currentAnimationTex is null) SetMotion(SwingMotion);
    }

    protected override void OnDisabled()
    {
        // The original returns before the copy is destroyed, so that the renderer is not left with
        // a dead material.
        if (meshRenderer.IsAlive()) meshRenderer.SharedMaterial = original;
        custom?.DestroyImmediate();
        currentAnimationTex?.DestroyImmediate();
        (custom, currentAnimationTex) = (null, null);
    }

    protected override void OnLateUpdate()
    {
        if (Motion != currentMotionType)
        {
            currentMotionType = Motion;
            SetMotion(Motion switch
            {
                MotionType.Swing => SwingMotion, MotionType.Wave => WaveMotion, MotionType.Sasage => SasageMotion, MotionType.Idle => IdleMotion, _ => null,
            });
        }

        currentTime += Time.DeltaTime;
        // At 120 beats a minute a bar of 4 lasts 4 * 60 / 120 = 2 seconds, so 3 seconds at speed 1
        // give 1.5.
        if (currentMotion is not null) custom?.Values.Set(ShaderPropertyID.ELAPSED_TIME_ID, currentMotion.Speed * currentTime / (Beat * 60 / Bpm));
    }
}
