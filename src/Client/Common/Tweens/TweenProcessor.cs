namespace Kt;

/// <summary>Takes all running tweens further, once a frame. Made with the first tween, it lives as long as the game.</summary>
public sealed class TweenProcessor : Component
{
    private const int DefaultBufferSize = 256;
    private const int DefaultReserveBufferSize = 64;

    private static TweenProcessor? instantce;

    private readonly HashSet<Tween> tweens = new(DefaultBufferSize);

    // Callbacks start tweens while the set is walked; these join after the walk.
    private readonly HashSet<Tween> addReserve = new(DefaultReserveBufferSize);
    private bool isUpdating;

    public static TweenProcessor Instance
    {
        get
        {
            if (instantce.IsAlive()) return instantce;
            var holder = new SceneObject("TweenProcessor");
            holder.OutliveScenes();
            return instantce = holder.AddComponent<TweenProcessor>();
        }
    }

    public static void Add(Tween tween)
    {
        TweenProcessor processor = Instance;
        (processor.isUpdating ? processor.addReserve : processor.tweens).Add(tween);
    }

    protected override void OnUpdate()
    {
        isUpdating = true;
        foreach (Tween tween in tweens) Advance(tween, Time.DeltaTime);
        isUpdating = false;

        foreach (Tween tween in addReserve) tweens.Add(tween);
        addReserve.Clear();
        tweens.RemoveWhere(static tween => tween.State == TweenState.Done);
    }

    private static void Advance(Tween tween, float deltaTime)
    {
        try
        {
            if (tween.HasTarget) tween.Update(deltaTime);
            else tween.Drop();
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            tween.Drop();
        }
    }
}
