/*
 * Drives everything visible of one item as a whole: sprites, skeletons and parts with a draw order
 * of their own. OnCreated collects these parts and, if there are Motions, builds an animator from
 * them. PlayAnimation, SetSpeed and SetDrawOrder then pass the same request to each collected
 * part. When the item is hidden, the animator's time is kept and used again when it is shown.
 */
namespace Velmo;

/// <summary>What is seen of something bought for the town. People who use it let it move along.</summary>
public sealed class AreaObjectAreaItemView : Component
{
    /// <summary>Seconds from one movement of a figure to the next.</summary>
    private const float BlendTime = 0.2f;

    /// <summary>
    /// The three lists are filled once in OnCreated. Parts added later are not in them, which is
    /// why the spawn effect sorts its particles itself from DrawOrder.
    /// </summary>
    private readonly List<AreaSpriteRenderer> bodySprites = [];
    private readonly List<SkeletonModel> bodySpines = [];
    private readonly List<OrderInLayerSetter> renderOrders = [];
    private Animator? animator;
    private string currentAnimationName = "";
    /// <summary>
    /// A share of the movement, not seconds, as Play expects it.
    /// </summary>
    private float currentAnimationTime;

    /// <summary>All that it can do, by name. The first one plays by itself.</summary>
    public Clip[] Motions { get; set; } = [];

    public int DrawOrder { get; private set; }

    public ColorFader ColorFader { get; private set; } = null!;

    public void Initialize()
    {
        // A fader that the prefab brings along is used again; otherwise one is added.
        ColorFader = this.GetComponent<ColorFader>() ?? SceneObject.AddComponent<ColorFader>();
        (ColorFader.DefaultColor, ColorFader.IncludeChildren) = (Color.White, true);
        ColorFader.Rebuild();
    }

    public void SetDrawOrder(int order)
    {
        DrawOrder = order;
        foreach (AreaSpriteRenderer sprite in bodySprites) sprite.SetOrderInLayerOfGroup(order);
        foreach (SkeletonModel model in bodySpines) model.SortingOrder = order;
        foreach (OrderInLayerSetter setter in renderOrders) setter.OrderInLayer = order;
    }

    /// <summary>What it does already, again and again, is not begun anew.</summary>
    public void PlayAnimation(string animationName, float normalizedStartTime, bool isLoop)
    {
        currentAnimationName = animationName;
        // A different movement, or one that does not loop, starts at the given time; the same loop
        // runs on undisturbed. isLoop goes to the skeletons alone.
        if (animator is not null && !(animator.CurrentLoops && animator.CurrentState == animationName)) animator.Play(animationName, normalizedStartTime);
        foreach (SkeletonModel model in bodySpines)
        {
            // Skips a skeleton that lacks this movement, or that already loops it on track 0.
            if (model.FindAnimation(animationName) is not { } movement || (model.AnimationState?.Find(0) is { Loops: true } now && now.Animation == movement)) continue;
            // The share becomes seconds here: a movement of 2 seconds with a start of 0.5 begins
            // at 1 second, and with 1 at its end.
            if (model.ChangeAnimation(animationName, isLoop, null, BlendTime) is { } entry) entry.TrackTime = movement.Length * normalizedStartTime;
        }
    }

    public void PauseAnimation() => SetSpeed(0);

    public void ResumuAnimation(float timeScale) => SetSpeed(timeScale);

    protected override void OnCreated()
    {
        SceneObject.GetComponentsInChildren(bodySprites, includeInactive: true);
        SceneObject.GetComponentsInChildren(bodySpines, includeInactive: true);
        SceneObject.GetComponentsInChildren(renderOrders, includeInactive: true);
        // Without motions the animator stays null, and PlayAnimation and SetSpeed reach the
        // skeletons alone.
        if (Motions.Length == 0) return;
        animator = SceneObject.AddComponent<Animator>();
        animator.Controller = new StateMachine(Name, [.. Motions.Select(static clip => new AnimationState(clip.Name, clip))]);
    }

    /// <summary>Whoever is hidden goes on where they were.</summary>
    protected override void OnEnabled()
    {
        // An empty name means that PlayAnimation was not called yet, so there is nothing to take
        // up again.
        if (animator is not null && currentAnimationName.Length > 0) animator.Play(currentAnimationName, currentAnimationTime);
    }

    protected override void OnDisabled() => currentAnimationTime = animator?.NormalizedTime ?? 0;

    private void SetSpeed(float speed)
    {
        if (animator is not null) animator.Speed = speed;
        foreach (SkeletonModel model in bodySpines) model.AnimationTimeScale = speed;
    }
}
