namespace Velmo.Engine;

/// <summary>A figure that moves: plays the animations of a skeleton, which a <see cref="SkeletonRenderer"/> on the same object shows.</summary>
public class SkeletonPlayer : Component
{
    private bool hasMoved;

    public SkeletonDataAsset? SkeletonDataAsset { get; set; }

    /// <summary>None until <see cref="Initialize"/> has found a sound file.</summary>
    public Skeleton? Skeleton { get; private set; }

    public SkeletonTracks? AnimationState { get; private set; }

    /// <summary>How fast all its animations run. 0 holds them.</summary>
    public float TimeScale { get; set; } = 1;

    /// <param name="overwrite">Begins anew where a skeleton stands already.</param>
    public void Initialize(bool overwrite)
    {
        if (Skeleton is not null && !overwrite) return;
        SkeletonData? data = SkeletonDataAsset?.GetSkeletonData();
        (Skeleton, AnimationState) = data is null ? (null, null) : (new Skeleton(data), new SkeletonTracks(data));
    }

    /// <summary>Brings bones and slots to where the animations are. Happens by itself before it is drawn.</summary>
    public void Pose()
    {
        if (hasMoved) Skeleton?.Pose(AnimationState);
        hasMoved = false;
    }

    protected override void OnLateUpdate()
    {
        AnimationState?.Advance(Time.DeltaTime * TimeScale);
        hasMoved = true; // Held figures can still be given another animation.
    }
}
