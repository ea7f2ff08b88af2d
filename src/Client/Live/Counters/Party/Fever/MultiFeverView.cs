namespace Velmo;

/// <summary>
/// The fever of a party: its gauge climbs the edges of the floor while notes charge it. Then strings light up there and round the picture, as long
/// as it lasts.
/// </summary>
public sealed class MultiFeverView : Component
{
    /// <summary>How much of the gauge the plain fever takes; the rest leads to the super fever.</summary>
    public const float FeverRate = 0.882f;

    /// <summary>Parts of the way that the gauge and the light cover in a sixtieth of a second.</summary>
    private const float GaugeHaste = 0.3f, LightHaste = 0.1f;

    private const float FadeSeconds = 0.2f, LabelSlide = 0.2f, FeverLabelAt = 1, SuperLabelAt = 1.5f;

    [Part] private readonly SideLight feverChanceFrames = null!;
    [Part] private readonly SpriteRenderer feverLaneText = null!, superFeverLaneText = null!;

    private LiveBundleBuildData data = null!;
    private FeverGauge? feverGauge;
    private SceneObject? feverGaugeFlash, feverCutin, superFeverCutin, feverFrame;
    private ParticleSystemController? feverChanceCutin, feverFrameEffect;
    private List<PartyStrings> frames = [];
    private Sprite? superSign;
    private FeverState feverState;
    private float targetProgress, currentProgress, alpha;
    private double startedAt;
    private bool isSuperReachable;
    private bool hasParticles;

    private enum FeverState
    {
        Wait = 0,
        FeverChance = 1,
        SuperFeverChance = 2,
        FeverTime = 3,
        Finish = 4,
    }

    private bool IsCharging => feverState is FeverState.FeverChance or FeverState.SuperFeverChance;

    /// <param name="isSuperReachable">A party that is not full gets no further than the fever, and so does its gauge.</param>
    /// <param name="hasParticles">The player may have turned them off.</param>
    public void Setup(LiveBundleBuildData data, bool isSuperReachable, bool hasParticles)
    {
        (this.data, this.isSuperReachable, this.hasParticles) = (data, isSuperReachable, hasParticles);
        superSign = superFeverLaneText.Sprite;
    }

    public void Load()
    {
        feverChanceCutin = ParticleSystemController.Create(LiveAssets.LoadTemplate(LiveConfig.FeverBundleName, "fx_fever_chance"), SceneObject);
        if (hasParticles)
            feverFrameEffect = ParticleSystemController.Create(LiveAssets.LoadTemplate(LiveConfig.FeverBundleName, "fx_fever_frame_pt"), SceneObject);
        (feverCutin, superFeverCutin) = (LoadObject("fx_fever"), LoadObject("fx_super_fever"));
        (feverFrame, feverGaugeFlash) = (LoadObject("fx_fever_frame"), LoadObject("fx_fever_gauge_flash"));
        frames = feverFrame?.GetComponentsInChildren<PartyStrings>(includeInactive: true) ?? [];
        feverGauge = LoadObject("fx_fever_gauge")?.GetComponent<FeverGauge>();
        Clear();
    }

    public void Clear()
    {
        (feverState, targetProgress, currentProgress, alpha) = (FeverState.Wait, 0, 0, 0);
        EndFeverMode();
        feverState = FeverState.Wait;
        feverChanceFrames.Alpha = 0;
        feverChanceCutin?.Stop();
        Draw();
    }

    /// <summary>How much of the gauge a progress fills.</summary>
    public float FillOf(float progress)
    {
        float fever = Math.Clamp(progress / data.feverProgress, 0, 1);
        return isSuperReachable ? fever * FeverRate + BeyondFever(progress) * (1 - FeverRate) : fever;
    }

    public void StartProgress()
    {
        (feverState, startedAt) = (FeverState.FeverChance, Time.Now);
        feverChanceCutin?.Play();
    }

    /// <summary>The gauge never falls, also when somebody leaves.</summary>
    public void UpdateProgress(float progress) => targetProgress = MathF.Max(progress, targetProgress);

    /// <summary>Somebody has left: the super fever is out of reach.</summary>
    public void Leave() => isSuperReachable = false;

    public void StartFeverMode(FeverMode mode)
    {
        feverState = FeverState.FeverTime;
        if (mode == FeverMode.None) return;
        feverFrame?.SetActive(true);
        foreach (PartyStrings strings in frames) strings.IsSuper = mode == FeverMode.SuperFever;
        feverFrameEffect?.Play();
        feverCutin?.SetActive(mode == FeverMode.Fever);
        superFeverCutin?.SetActive(mode == FeverMode.SuperFever);
    }

    public void EndFeverMode()
    {
        feverState = FeverState.Finish;
        feverFrame?.SetActive(false);
        feverFrameEffect?.Stop();
        feverCutin?.SetActive(false);
        superFeverCutin?.SetActive(false);
    }

    protected override void OnUpdate()
    {
        float passed = Time.DeltaTime * 60;
        float light = IsCharging ? LiveDebugSettings.FeverAlpha : 0;
        feverChanceFrames.Alpha += (light - feverChanceFrames.Alpha) * (1 - MathF.Pow(1 - LightHaste, passed));
        alpha = Math.Clamp(alpha + (IsCharging ? 1 : -1) * Time.DeltaTime / FadeSeconds, 0, 1);
        if (IsCharging)
        {
            currentProgress += (targetProgress - currentProgress) * (1 - MathF.Pow(1 - GaugeHaste, passed));
            if (isSuperReachable && BeyondFever(currentProgress) > 0) feverState = FeverState.SuperFeverChance;
        }

        Draw();
    }

    private float BeyondFever(float progress) =>
        Math.Clamp((progress - data.feverProgress) / (data.superFeverProgress - data.feverProgress), 0, 1);

    private void Draw()
    {
        if (feverGauge is not null)
            (feverGauge.Value, feverGauge.Mark, feverGauge.Alpha) = (FillOf(currentProgress), isSuperReachable ? FeverRate : 1, alpha);
        feverGaugeFlash?.SetActive(feverState == FeverState.SuperFeverChance);
        // The last mark is that of the best fever which the party can reach.
        ShowLabel(feverLaneText, FeverLabelAt, isSuperReachable);
        ShowLabel(superFeverLaneText, isSuperReachable ? SuperLabelAt : FeverLabelAt, isShown: true);
        superFeverLaneText.Sprite = isSuperReachable ? superSign : feverLaneText.Sprite;
    }

    /// <summary>Names a mark of the gauge, a moment after it has appeared.</summary>
    private void ShowLabel(SpriteRenderer label, float delay, bool isShown)
    {
        float come = Math.Clamp((float)(Time.Now - startedAt - delay) / LabelSlide, 0, 1);
        label.Color = Color.White.WithAlpha(isShown ? come * alpha : 0);
        label.Transform.LocalPosition = new Vector3(LabelSlide * (1 - come), 0, 0);
    }

    private SceneObject? LoadObject(string name)
    {
        SceneObject? made = LiveAssets.LoadTemplate(LiveConfig.FeverBundleName, name)?.Create(SceneObject);
        made?.SetActive(name == "fx_fever_gauge");
        return made;
    }
}
