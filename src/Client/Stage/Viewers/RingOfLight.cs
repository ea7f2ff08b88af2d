namespace Velmo;

/// <summary>
/// Runs down along somebody who has changed: above it they stand as they are now, below it as they were. Whoever is seen now lies in the
/// part "now", in all of the height when no ring runs.
/// </summary>
public sealed class RingOfLight : Component
{
    private const float RunTime = 0.45f, FadeTime = 0.1f;

    /// <summary>Of the picture's height: above the tallest hat, and on the floor.</summary>
    private const float Top = 0.44f, Floor = -0.46f;

    private const float PictureHeight = 1024;

    [Part] private readonly RectTransform now = null!;
    [Part] private readonly RectTransform before = null!;
    [Part] private readonly RawImage lastPicture = null!;
    [Part] private readonly CanvasGroup[] halves = null!;
    [Part] private readonly ParticleSystem sparks = null!;
    private Motion? run;

    private float Height => ((RectTransform)Transform).Size.Y;

    /// <param name="before">The last picture of how they were.</param>
    /// <param name="scale">Of the pictures on the screen.</param>
    public void Run(Texture before, float scale)
    {
        run?.Kill();
        lastPicture.Texture = before;
        lastPicture.Transform.LocalScale = new Vector3(scale, scale, 1);
        this.before.SceneObject.SetActive(true);
        foreach (CanvasGroup half in halves)
        {
            half.SceneObject.SetActive(true);
            half.Transform.LocalScale = new Vector3(scale, scale, 1);
            half.Alpha = 0;
            half.FadeTo(1, FadeTime);
        }

        float y = Top * PictureHeight * scale;
        Place(y);
        sparks.Play();
        run = Motion.To(() => y, value => Place(y = value), Floor * PictureHeight * scale, RunTime).With(Ease.InOutSine).On(this).OnFinish(Stop);
    }

    public void Stop()
    {
        run?.Kill();
        run = null;
        lastPicture.Texture = null;
        before.SceneObject.SetActive(false);
        foreach (CanvasGroup half in halves) half.SceneObject.SetActive(false);
        now.Size = now.Size with { Y = Height };
    }

    private void Place(float y)
    {
        now.Size = now.Size with { Y = Height / 2 - y };
        before.Size = before.Size with { Y = Height / 2 + y };
        foreach (CanvasGroup half in halves) half.Transform.LocalPosition = half.Transform.LocalPosition with { Y = y };
    }
}
