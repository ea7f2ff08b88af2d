/*
 * Turns the touches of each frame into light: OnUpdate hands pointer touches to Follow, which
 * picks by phase between burst, trail and glow. PlayTapEffect binds a finger id to the next effect
 * of a ring, and the other methods look it up by that id, so they do nothing for a finger without
 * a binding. Lifting a finger leaves its binding in the map until the same id taps again or
 * OnInitComponent clears it.
 */
namespace Velmo;

/// <summary>Leaves light under the fingers. There are as many lights as fingers that it follows; a new finger takes the oldest.</summary>
public sealed class ScreenLayerTouchEffect : ScreenLayer
{
    [Part] private readonly TouchEffect[] touchEffects = null!;
    private readonly Dictionary<int, TouchEffect> touchEffectMap = [];
    private int playTapEffectIndex;
    private Camera? uiCamera;

    public void PlayTapEffect(int fingerId, Vector3 screenPos)
    {
        TouchEffect effect = touchEffects[playTapEffectIndex];
        effect.PlayTapEffect(ToWorld(screenPos));
        touchEffectMap[fingerId] = effect;
        // With three effects the index runs 0, 1, 2 and then 0 again.
        playTapEffectIndex = MathUtility.Wrap(playTapEffectIndex + 1, 0, touchEffects.Length);
    }

    public void StartFollowEffect(int fingerId, Vector3 screenPos)
    {
        if (touchEffectMap.TryGetValue(fingerId, out TouchEffect? effect)) effect.StartFollowEffect(ToWorld(screenPos));
    }

    public void EndFollowEffect(int fingerId)
    {
        if (touchEffectMap.TryGetValue(fingerId, out TouchEffect? effect)) effect.EndFollowEffect();
    }

    public bool CountLongTap(int fingerId) => touchEffectMap.TryGetValue(fingerId, out TouchEffect? effect) && effect.CountLongTap();

    public void StartLongTapEffect(int fingerId, Vector3 screenPos)
    {
        if (touchEffectMap.TryGetValue(fingerId, out TouchEffect? effect)) effect.StartLongTapEffect(ToWorld(screenPos));
    }

    public void EndLongTapEffect(int fingerId)
    {
        if (touchEffectMap.TryGetValue(fingerId, out TouchEffect? effect)) effect.EndLongTapEffect();
    }

    protected override void OnInitComponent()
    {
        uiCamera = ScreenManager.Instance.GetCamera();
        touchEffectMap.Clear();
    }

    protected override void OnUpdate()
    {
        if (uiCamera is null) return;
        int left = touchEffects.Length;
        foreach (Touch touch in Input.Touches)
        {
            if (!touch.IsPointer) continue;
            // With two effects, left is 2, 1 and then 0, so the third pointer touch ends the loop.
            // Touches that are no pointer are skipped earlier and use up no place.
            if (left-- == 0) break;
            Follow(touch);
        }
    }

    private void Follow(in Touch touch)
    {
        var position = new Vector3(touch.Position, 0);
        if (touch.Phase == TouchPhase.Began) PlayTapEffect(touch.FingerId, position);
        else if (touch.Phase == TouchPhase.Moved) StartFollowEffect(touch.FingerId, position);
        else EndFollowEffect(touch.FingerId);

        // The && keeps CountLongTap from counting unless the finger rests. The else branch ends
        // the glow but leaves the counted seconds; the effect's next tap sets them to zero.
        if (touch.Phase == TouchPhase.Stationary && CountLongTap(touch.FingerId)) StartLongTapEffect(touch.FingerId, position);
        else EndLongTapEffect(touch.FingerId);
    }

    /// <summary>
    /// The depth is the root canvas's distance, whatever Z the caller gave. The camera must have
    /// been fetched by OnInitComponent.
    /// </summary>
    private Vector3 ToWorld(Vector3 screenPos) =>
        uiCamera!.ScreenToWorld(screenPos with { Z = ScreenManager.Instance.RootCanvas.Distance });
}
