namespace Velmo;

/// <summary>The show of a draw: sealed notes over a night sea, and then each card.</summary>
public sealed partial class ScreenLayerGachaAnimation : ScreenLayer, IGachaScreen
{
    private const float WhiteTime = 0.5f;

    [Part] private readonly FilmedImage effectImage = null!;

    private readonly Queue<IGachaState> states = new();
    private IGachaState? currentState;
    private bool triggerSkip;
    private bool isFinished;
    private UserGachaResponse response = null!;
    private MasterGachaBehavior behaviour = null!;

    public enum EffectType
    {
        CardR2 = 0,
        CardR3 = 1,
        CardR4 = 2,
        Main = 3,
    }

    /// <summary>What the steps show, hidden until they do.</summary>
    public Dictionary<EffectType, SceneObject> Effects { get; } = [];

    /// <summary>Decides what light and water tell: gives a number from 0 up to, but without, the one it is given.</summary>
    public Func<int, int> Dice { get; set; } = static sides => RandomNumbers.General.Range(0, sides);

    public void SetData(UserGachaResponse response, MasterGachaBehavior behaviour) => (this.response, this.behaviour) = (response, behaviour);

    public void NextState()
    {
        try
        {
            currentState?.Exit(this);
            currentState = TakeState();
            currentState?.Init(this);
        }
        catch (Exception error)
        {
            LogUtility.LogException(error);
            currentState = null;
        }

        isFinished = currentState is null;
    }

    public void OnClickScreen() => currentState?.Click(this);

    /// <summary>Only what nobody should miss is still shown, also when the press was meant for the card before.</summary>
    public void OnClickSkip()
    {
        triggerSkip = true;
        if (currentState is { IsEnableSkip: false }) OnClickScreen();
        else NextState();
    }

    protected override void OnInitComponent() => isFinished = !Safely.Run(Load);

    protected override void OnFinishStartAnimation()
    {
        if (!isFinished) NextState();
        ScreenManager.Instance.WhiteIn(0, WhiteTime);
    }

    protected override void OnUpdate()
    {
        // While one screen follows another the next one cannot be asked for yet.
        if (isFinished && !ScreenManager.Instance.IsUILayerWorking) GachaUtility.ShowResult(response, behaviour);
        currentState?.Execute(this);
    }

    protected override void OnExited()
    {
        Release();
        OutGameController.PlayBgm(OutGameBgmType.Gacha);
    }

    /// <summary>What it shows stands beside the screens and would stay without them.</summary>
    protected override void OnDestroyed()
    {
        if (AssetManager.ExistsInstance) Release();
    }

    private IGachaState? TakeState()
    {
        while (states.TryDequeue(out IGachaState? state))
        {
            if (!triggerSkip || !state.IsEnableSkip) return state;
            state.Exit(this);
        }

        return null;
    }
}
