/*
 * Fades and wipes between the two faces of a button. MaskValue drives the wipe: its setter writes
 * the mask's weight and the alpha of the second face together. Setup puts a mode's look in place
 * at once, and Transition animates towards it or, if told to skip, calls Setup. Both need the
 * material that OnCreated copies, as the setter writes to it.
 */
namespace Velmo;

/// <summary>Leads from the town to the Velmo worlds and back. Its other face is wiped over the first.</summary>
public sealed class WorldMapSwitchButton : Component
{
    private const float ICON_FADE_TIME = 0.125f, IconBackTime = 0.2f, MaskTime = 0.25f, LargeIcon = 1.5f;

    private static readonly ValueName Weight = "_Weight";

    [Part] private readonly CanvasGroup toVelmoButtonTrans = null!;
    [Part] private readonly CanvasGroup toRealButtonTrans = null!;
    [Part] private readonly Graphic maskTexture = null!;
    [Part] private readonly ParticleSystem tapEffect = null!;
    private Material? material;
    private float maskVal;

    /// <summary>How much of the other face is to be seen.</summary>
    public float MaskValue
    {
        get => maskVal;
        set
        {
            maskVal = value;
            material!.Values.Set(Weight, value);
            maskTexture.MarkChanged();
            toRealButtonTrans.Alpha = value;
        }
    }

    public void Setup(ScreenLayerWorldmap.ControllMode mode)
    {
        bool isVelmo = mode == ScreenLayerWorldmap.ControllMode.PlayList;
        tapEffect.Stop(clear: true);
        MaskValue = isVelmo ? 1 : 0;
        toVelmoButtonTrans.Alpha = isVelmo ? 0 : 1;
        // Transition leaves the icon at 1.5 on the way to the worlds, so its size is put back
        // here.
        toVelmoButtonTrans.Transform.LocalScale = Vector3.One;
    }

    public void Transition(ScreenLayerWorldmap.ControllMode nextMode, bool isSkipAnimation)
    {
        if (isSkipAnimation)
        {
            Setup(nextMode);
            return;
        }

        bool isVelmo = nextMode == ScreenLayerWorldmap.ControllMode.PlayList;
        tapEffect.Stop(clear: true);
        tapEffect.Play();
        toVelmoButtonTrans.Transform.LocalScale = new Vector3(new Vector2(isVelmo ? 1 : LargeIcon), 1);
        toVelmoButtonTrans.Alpha = isVelmo ? 1 : 0;
        // To the worlds the icon grows and fades for 0.125 seconds and the wipe follows, ending at
        // 0.375. On the way back the wipe starts at once and the icon returns from 0.125 to 0.325
        // seconds.
        float delay = isVelmo ? 0 : ICON_FADE_TIME, time = isVelmo ? ICON_FADE_TIME : IconBackTime;
        toVelmoButtonTrans.Transform.ScaleTo(isVelmo ? LargeIcon : 1, time).After(delay);
        toVelmoButtonTrans.FadeTo(isVelmo ? 0 : 1, time).After(delay);
        Motion.To(() => MaskValue, value => MaskValue = value, isVelmo ? 1 : 0, MaskTime).After(isVelmo ? ICON_FADE_TIME : 0).On(this);
    }

    protected override void OnCreated() => InstantiateMaterial();

    /// <summary>Its own, since the wipe is its own.</summary>
    private void InstantiateMaterial()
    {
        material = Resources.Load<Material>("WorldMap/Image/WorldMapStripMask")!.Copy();
        maskTexture.Material = material;
    }
}
