namespace Velmo;

/// <summary>
/// A person who moves: plays motions for body, face and arms over each other, breathes, blinks and speaks. It is painted in a studio while
/// <see cref="IsRender"/> is on, and costs nothing otherwise.
/// </summary>
public partial class Model2D : Component
{
    private const float BlinkMean = 3, BreathFrames = 180;

    private Model2DIdling? idling;
    private bool isRender;
    private RenderOrientation orientation;

    /// <summary>Raised by every write of <see cref="IsRender"/>. The manager hears it first and lends or takes back the studio.</summary>
    public event Action<Model2D>? OnChangeRenderActive;

    public event Action<Model2D>? OnDestroyModel;

    public Puppet Model { get; private set; } = null!;

    public Animator Animator { get; private set; } = null!;

    /// <summary>The picture that it is painted into. It stays known when the studio has gone to others.</summary>
    public RenderTexture? RenderTexture { get; private set; }

    public Model2DRenderStudio? RenderStudio { get; private set; }

    public Model2DVoice? Voice { get; private set; }

    public Model2DEyeBlinkController EyeBlinkController { get; private set; } = null!;

    public bool IsRender
    {
        get => isRender;
        set
        {
            isRender = value;
            SceneObject.SetActive(value);
            OnChangeRenderActive?.Invoke(this);
        }
    }

    public RenderOrientation RenderOrientation
    {
        get => orientation;
        set
        {
            orientation = value;
            RenderStudio?.ChangeRenderOrientation(value);
        }
    }

    protected PuppetValue? BreathParameter { get; private set; }

    /// <summary>Degrees.</summary>
    protected float BreathDegree { get; set; }

    /// <summary>Degrees for each sixtieth of a second.</summary>
    protected float BreathVector { get; set; }

    protected float BreathInfluence { get; set; } = 1;

    public virtual void Initialize(Puppet model)
    {
        motionMetaMap.Clear();
        orientation = RenderOrientation.Landscape;
        Model = model;
        BuildModelComponent();
    }

    /// <summary>Runs under everything else for as long as the person is there.</summary>
    public void SetIdling(Clip? clip) => idling = clip is null ? null : new Model2DIdling(clip, Model);

    /// <param name="second">For a breath in and out.</param>
    public void SetBreathCycle(float second) => BreathVector = 360 / (second * 60);

    /// <param name="k">1 is as deep as the painter allows.</param>
    public void SetBreathInfluence(float k) => BreathInfluence = k;

    public void UpdateRenderOrientation() => RenderStudio?.UpdateRenderOrientation();

    /// <param name="renderStudio">None when it has to leave the one that it has.</param>
    public virtual void SetRenderStudioReference(Model2DRenderStudio? renderStudio)
    {
        RenderStudio = renderStudio;
        if (renderStudio is not null) RenderTexture = renderStudio.Texture;
    }

    public void Destroy(bool immediate)
    {
        RenderStudio?.DetachModel();
        if (immediate) SceneObject.DestroyImmediate();
        else SceneObject.Destroy();
    }

    /// <summary>Adds what moves it, and finds the parameters that nobody animates.</summary>
    protected virtual void BuildModelComponent()
    {
        Animator = SceneObject.AddComponent<Animator>();
        PlayableAnimator = SceneObject.AddComponent<PlayableAnimator>();
        AddEyes(isOverriding: false, Find("PARAM_EYE_L_OPEN", "ParamEyeLOpen"), Find("PARAM_EYE_R_OPEN", "ParamEyeROpen"));
        EyeBlinkController.Sleep();
        Voice = new Model2DVoice();
        Voice.SetUp(Find("PARAM_MOUTH_OPEN_Y", "ParamMouthOpenY"));
        AddBreath(Find("PARAM_BREATH", "ParamBreath"), 360 / BreathFrames, 0.5f);
    }

    /// <param name="isOverriding">Blinks replace what motions say of the eyes, in place of narrowing them.</param>
    protected void AddEyes(bool isOverriding, params PuppetValue?[] eyes)
    {
        EyeBlinkController = SceneObject.AddComponent<Model2DEyeBlinkController>();
        EyeBlinkController.Mean = BlinkMean;
        EyeBlinkController.SetEyes([.. eyes.OfType<PuppetValue>()], isOverriding);
    }

    protected void AddBreath(PuppetValue? parameter, float vector, float influence)
    {
        BreathParameter = parameter;
        (BreathDegree, BreathVector, BreathInfluence) = (RandomNumbers.General.Range(0, 360), vector, influence);
    }

    /// <summary>The first of these that the person has.</summary>
    protected PuppetValue? Find(params string[] ids) => ids.Select(Model.Find).FirstOrDefault(static value => value is not null);

    /// <summary>Whatever nobody decides. Runs when the motions of the frame have been written.</summary>
    protected virtual void UpdateAfterAnimation()
    {
        Voice?.UpdateParam();
        if (BreathParameter is null) return;
        TakeBreath();
        BreathParameter.Value = (MathF.Sin(float.DegreesToRadians(BreathDegree)) * 0.5f + 0.5f) * BreathInfluence;
    }

    protected void TakeBreath()
    {
        BreathDegree += BreathVector * Time.DeltaTime * 60;
        if (BreathDegree >= 360) BreathDegree -= 360;
    }

    protected override void OnLateUpdate()
    {
        idling?.Add();
        UpdateAfterAnimation();
        NoticeEnd();
    }

    protected override void OnDestroyed() => OnDestroyModel?.Invoke(this);
}
