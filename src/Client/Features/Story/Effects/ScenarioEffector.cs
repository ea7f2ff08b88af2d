namespace Velmo;

/// <summary>
/// Something in the air of a story, or around one person: rain, letters, sparks. What has a course follows a timeline. When it is stopped, what is
/// in the air goes gently.
/// </summary>
public sealed class ScenarioEffector : CommandAnimator
{
    private TimelineDirector? timelineDirector;
    private ScenarioAir[] airs = [];

    public ResourceContainer? ResourceContainer { get; set; }

    /// <summary>On: nobody else needs its resources.</summary>
    public bool UnloadResourceOnDestroy { get; set; }

    public Action<ScenarioEffector>? OnStop { get; set; }

    public Action<ScenarioEffector>? OnDestroy { get; set; }

    /// <summary>The step of the story that made it.</summary>
    public ScenarioSnippet? Snippet { get; private set; }

    public ScenarioSnippetSpecialEffect? SnippetSpecialEffect { get; private set; }

    public void Setup(ScenarioSnippet? snippet, ScenarioSnippetSpecialEffect snippetSpecialEffect) =>
        (Snippet, SnippetSpecialEffect) = (snippet, snippetSpecialEffect);

    public override void Play()
    {
        if (timelineDirector is null) base.Play();
        else timelineDirector.Play();
        CurrentState = State.Play;
    }

    public override void Stop()
    {
        EndTimeline();
        foreach (ScenarioAir air in airs) air.Leave();
        base.Stop();
        OnStop?.Invoke(this);
    }

    public override void ForceStop()
    {
        EndTimeline();
        base.ForceStop();
        OnStop?.Invoke(this);
    }

    public override void DestroyMySelf()
    {
        OnDestroy?.Invoke(this);
        if (UnloadResourceOnDestroy) ResourceContainer.OrNone()?.Unload();
        base.DestroyMySelf();
    }

    public override bool IsAliveParticles() => base.IsAliveParticles() || Array.Exists(airs, static air => air.HasLife);

    protected override void OnCreated()
    {
        base.OnCreated();
        ResourceContainer ??= this.GetComponent<ResourceContainer>();
        timelineDirector = this.GetComponent<TimelineDirector>();
        airs = [.. this.GetComponentsInChildren<ScenarioAir>(includeInactive: true)];
        if (timelineDirector is not null) timelineDirector.Stopped += OnTimelineEnd;
    }

    private void OnTimelineEnd()
    {
        if (WhenFinished == FinishBehaviour.AutoStop && CurrentState == State.Play && this.IsAlive()) Stop();
    }

    /// <summary>Its end is no reason to stop once more.</summary>
    private void EndTimeline()
    {
        if (timelineDirector.OrNone() is not { } director) return;
        director.Stopped -= OnTimelineEnd;
        director.Stop();
    }
}
