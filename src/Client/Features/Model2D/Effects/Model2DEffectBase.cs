namespace Velmo;

/// <summary>Changes how the picture of one person looks, by a material of its own. The air around them stays as it is.</summary>
public abstract class Model2DEffectBase : Component
{
    private RawImage rawImage = null!;

    /// <summary>A copy: nobody else is painted with it.</summary>
    protected Material? Mat { get; private set; }

    /// <summary>What ships with the program: its shader, and where its values begin.</summary>
    protected abstract string MaterialPath { get; }

    /// <summary>Does nothing the second time.</summary>
    public void Setup()
    {
        if (Mat is not null) return;
        Mat = Resources.Load<Material>(MaterialPath)!.Copy();
        rawImage = SceneObject.GetComponent<RawImage>()!;
        rawImage.Material = Mat;
        OnSetup();
    }

    /// <summary>The person looks as before.</summary>
    public new void Destroy()
    {
        Restore();
        base.Destroy();
    }

    protected abstract void OnSetup();

    protected override void OnCreated() => Setup();

    protected override void OnDestroyed() => Restore();

    protected void SetOffset(ValueName texture, Vector2 offset) => Mat!.Values.Set(texture, new Vector4(1, 1, offset.X, offset.Y));

    private void Restore()
    {
        Motion.KillAll(this);
        if (rawImage.IsAlive() && rawImage.Material == Mat) rawImage.Material = null;
    }
}
