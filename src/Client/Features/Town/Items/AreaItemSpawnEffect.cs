namespace Velmo;

/// <summary>Something new drops into its place: dust flies, and stars.</summary>
public sealed class AreaItemSpawnEffect : Component
{
    /// <summary>How high it falls from, in units of the area, and for how many seconds.</summary>
    private const float Height = 420, FallTime = 0.34f, SettleTime = 0.26f;

    /// <summary>Before everything that belongs to the thing; the wave on the ground lies behind it.</summary>
    private const int Before = 10, Behind = -1;

    public void Play(AreaObjectAreaItemView view)
    {
        foreach (ParticleSystem system in this.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            (system.SortingLayer, system.SortingOrder) = (SortingLayers.Find("AreaObject"), view.DrawOrder + (system.Name == "wave" ? Behind : Before));
        if (view.SceneObject.FindByPath("root")?.Transform is not { } root) return;

        root.LocalPosition = new Vector3(0, Height, 0);
        root.MoveLocalTo(Vector3.Zero, FallTime).With(Ease.InQuad).OnFinish(() =>
        {
            foreach (ParticleSystem system in this.GetComponentsInChildren<ParticleSystem>(includeInactive: true)) system.Play();
            root.LocalScale = new Vector3(1.18f, 0.78f, 1);
            root.ScaleTo(Vector3.One, SettleTime).With(Ease.OutBack);
        });
    }
}
