/*
 * Shows input and motion side by side: gestures write their name, the stick moves a ball, a clip
 * tells a beat and a star hangs in a corner. OnFirstFrame ties the handlers and builds the clip
 * and the star, while OnUpdate places the ball anew from center and the stick. Open follows a
 * little later through a timed call.
 */
namespace Velmo;

/// <summary>What moves by itself and what follows a finger.</summary>
public sealed class MovementPage : GalleryPage
{
    [Part] private readonly EventSystemGestureListener touch = null!;
    [Part] private readonly CustomText gesture = null!;
    [Part] private readonly FixedFloatingJoystick stick = null!;
    [Part] private readonly RectTransform ball = null!;
    [Part] private readonly JumpButton jump = null!;
    [Part] private readonly Text height = null!;
    [Part] private readonly JumpTimeImageView jumpTime = null!;
    [Part] private readonly Animator beat = null!;
    [Part] private readonly Text beatText = null!;
    private Vector2 center;

    protected override void OnFirstFrame()
    {
        // The place where the ball rests. OnUpdate adds to this and not to where the ball is now,
        // or the ball would wander off frame by frame.
        center = ball.AnchoredPosition;
        touch.OnSingleDrag.Add(_ => gesture.Content = "drag");
        touch.OnPinchScale.Add(_ => gesture.Content = "pinch");
        touch.OnFlick.Add(_ => gesture.Content = "flick");
        // Strength counts as a part of one: 0.5 is written as 50%.
        jump.OnClickJumpButton.Add(strength => height.Content = $"{strength * 100:0}%");
        Motion.Call(0.1f, Open).On(SceneObject);
        PlayBeat();
        PinStar();
    }

    /// <summary>
    /// A Direction of (1, 0) puts the ball 80 to the right of center, and zero puts it back.
    /// </summary>
    protected override void OnUpdate() => ball.AnchoredPosition = center + stick.Direction * 80;

    /// <summary>A clip whose marks tell the beat.</summary>
    private void PlayBeat()
    {
        var clip = new Clip("beat", 1, loops: true);
        // The marks lie half a second apart, also across the loop: after 0.6 the next comes at
        // 1.1, which is 0.1 of the second round.
        clip.Events.AddRange([new ClipEvent(0.1f, "OnAction", "1"), new ClipEvent(0.6f, "OnAction", "2")]);
        beat.Controller = new StateMachine("beat", new AnimationState("beat", clip));
        beat.GetComponent<AnimationClipEvent>()!.Callback = mark => beatText.Content = mark;
    }

    /// <summary>A sprite in the world, held to the upper right corner of the screen.</summary>
    private void PinStar()
    {
        var world = new SceneObject("world");
        // Draws after cameras of a lower order and clears only depth, so the page beneath stays
        // visible. A half height of 1 makes the view two units tall, which is the measure for the
        // star's offset and scale.
        Camera camera = new SceneObject("camera", world).AddComponent<Camera>();
        (camera.Order, camera.Layers, camera.ClearMode, camera.HalfHeight) = (10, RenderLayers.Mask("Default"), ClearMode.DepthOnly, 1);
        camera.Transform.Position = new Vector3(0, 0, -10);
        // Two objects, because the anchor sits on the corner and the star keeps its own small
        // offset inward from it.
        var star = new SceneObject("star", new SceneObject("corner", world));
        star.AddComponent<SpriteRenderer>().Sprite = Resources.Load<SpriteAtlas>("UI/Interface")?.Find("icon_rarity");
        (star.Transform.LocalPosition, star.Transform.LocalScale) = (new Vector3(-0.1f, -0.1f, 0), new Vector3(0.25f));
        SpriteAnchor anchor = star.Parent!.AddComponent<SpriteAnchor>();
        (anchor.Vertical, anchor.Horaizontal) = (SpriteAnchor.VerticalAnchor.Top, SpriteAnchor.HoraizontalAnchor.Right);
        world.SetParent(SceneObject);
    }

    private void Open()
    {
        jump.OpenButton();
        jumpTime.Open();
    }
}
