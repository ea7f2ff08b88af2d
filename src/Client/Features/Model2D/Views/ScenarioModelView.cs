/*
 * Places, tints and decorates one person of a story on top of what the base view shows. SetUp
 * binds the model and comes first; after that CurrentDisplayStatus switches its rendering, which
 * makes the manager lend or take back a studio. Position setters and moves end in SetPosition, and
 * UpdateLocalPosition adds the shake to it. Two kinds of effects are kept apart: effectors that
 * are held by name, and a single effect component on the image.
 */
namespace Velmo;

/// <summary>Where somebody stands in a story: shown or not, moved, shaken, in the light of the hour, perhaps under an effect.</summary>
public sealed class ScenarioModelView : Model2DView<ScenarioModel>
{
    private static readonly Color modelColorAfternoon = Color.White, modelColorEvening = new(0.99f, 0.9f, 0.8f), modelColorNight = new(0.83f, 0.86f, 0.91f);

    [Part] private readonly SceneObject shakeTargetObject = null!;

    /// <summary>What is around somebody, by the names of its templates.</summary>
    private readonly Dictionary<string, ScenarioEffector> attachEffects = [];

    /// <summary>
    /// The shake is kept apart from the position, so shaking never alters where somebody stands,
    /// and neither moves nor the backup take it in.
    /// </summary>
    private Vector3 currentPosition, shakePosition, backupPosition;
    private DisplayStatus displayStatus;
    /// <summary>
    /// One for each axis, so a horizontal and a vertical move can run side by side, and a new one
    /// replaces only the move on its own axis.
    /// </summary>
    private Motion? horizontalMoveTween, verticalMoveTween;
    private Model2DEffectBase? currentEffect;

    public enum DisplayStatus
    {
        /// <summary>Not shown yet; the view leaves the model alone.</summary>
        NoneAppear = 0,
        Hide = 1,
        Appear = 2,
    }

    public enum DrawOrder
    {
        Front = 0,
        Back = 1,
    }

    public enum ModelEffectType
    {
        None = 0,
        ShadeTree = 1,
        LossLikely = 2,
        Cloud = 3,
        ShadeTreeWide = 4,
        Hologram = 5,
    }

    public enum AmbientColorType
    {
        Afternoon = 0,
        Evening = 1,
        Night = 2,
    }

    /// <summary>Something that others shake; what it moves is added by <see cref="ShakePosition"/>.</summary>
    public SceneObject ShakeTargetObject => shakeTargetObject;

    public Vector3 CurrentPosition => currentPosition;

    public int Character2dId { get; private set; }

    /// <summary>The key of the costume's files.</summary>
    public string CostumeType { get; private set; } = "";

    /// <summary>
    /// Changes together with the effect component on the image; None when there is none. Effectors
    /// held by name do not count here.
    /// </summary>
    public ModelEffectType CurrentEffectType { get; private set; }

    public DisplayStatus CurrentDisplayStatus
    {
        get => displayStatus;
        set
        {
            displayStatus = value;
            // NoneAppear is only noted, so a model that is rendered stays so. Without a model the
            // status is noted too, but a model bound later does not take it over: it has to be set
            // again.
            if (value != DisplayStatus.NoneAppear && Model is not null) Model.IsRender = value == DisplayStatus.Appear;
        }
    }

    public Vector3 ShakePosition
    {
        get => shakePosition;
        set
        {
            shakePosition = value;
            UpdateLocalPosition();
        }
    }

    public void SetUp(int character2dId, string costumeType, ScenarioModel model)
    {
        (Character2dId, CostumeType) = (character2dId, costumeType);
        BindModel(model);
        model.SetCharacterId(character2dId);
        // Effectors from whoever was shown before do not pass on to the new person. The effect on
        // the image stays.
        DetachEffectAll();
    }

    /// <summary>
    /// Replaces one coordinate and keeps the others as they are now, which lets moves on two axes
    /// run at once without undoing each other.
    /// </summary>
    public void SetPositionX(float x) => SetPosition(currentPosition with { X = x });

    public void SetPositionY(float y) => SetPosition(currentPosition with { Y = y });

    public void SetPositionZ(float z) => SetPosition(currentPosition with { Z = z });

    public void UpdatePositionX(float positionX) => SetPositionX(positionX);

    public void UpdatePositionY(float positionY) => SetPositionY(positionY);

    /// <summary>
    /// The only place where position and shake come together: with X at 100 and a shake of 5, the
    /// view stands at 105. The cast needs the view to sit on a RectTransform.
    /// </summary>
    public void UpdateLocalPosition() => ((RectTransform)Transform).AnchoredPosition3D = currentPosition + shakePosition;

    public void BackupPosition() => backupPosition = currentPosition;

    /// <summary>
    /// Goes to the last backup, or to zero when there was none. The backup is kept and can be used
    /// again.
    /// </summary>
    public void RestorePosition() => SetPosition(backupPosition);

    /// <summary>Behind or before all who stand beside it.</summary>
    public void SetDrawOrder(DrawOrder order)
    {
        // Later siblings are drawn over earlier ones, so the first stands behind the rest.
        if (order == DrawOrder.Back) SceneObject.SetAsFirstSibling();
        else if (order == DrawOrder.Front) SceneObject.SetAsLastSibling();
    }

    /// <summary>From where it is now, also out of another move.</summary>
    public void MoveToSideHorizontal(float targetX, float duration, Action? onFinished = null) =>
        Move(ref horizontalMoveTween, () => currentPosition.X, SetPositionX, targetX, duration, onFinished);

    /// <inheritdoc cref="MoveToSideHorizontal"/>
    public void MoveToSideVertical(float targetY, float duration, Action? onFinished = null) =>
        Move(ref verticalMoveTween, () => currentPosition.Y, SetPositionY, targetY, duration, onFinished);

    public void SetAmbientColor(AmbientColorType colorType)
    {
        Color? color = colorType switch
        {
            AmbientColorType.Afternoon => modelColorAfternoon,
            AmbientColorType.Evening => modelColorEvening,
            AmbientColorType.Night => modelColorNight,
            _ => null,
        };
        // A value outside the enum leaves the colour as it was. SetColor takes no alpha, so a
        // faded person stays faded.
        if (color is { } light) SetColor(light.R, light.G, light.B);
    }

    /// <summary>Something that follows them. Of two with one name the first counts.</summary>
    public void AttachEffect(string resourceName, ScenarioEffector effector) => attachEffects.TryAdd(resourceName, effector);

    public void DetachEffect(string resourceName)
    {
        // An unknown name does nothing. The entry goes first, which frees the name for another
        // effector.
        if (attachEffects.Remove(resourceName, out ScenarioEffector? effector)) effector.OrNone()?.ForceStop();
    }

    public void DetachEffectAll()
    {
        // Loops over a copy of the names, because DetachEffect takes entries out of the dictionary
        // meanwhile.
        foreach (string name in attachEffects.Keys.ToArray()) DetachEffect(name);
    }

    /// <summary>It comes and goes with the person.</summary>
    public void VisibleScenarioEffect(bool visible)
    {
        // CurrentDisplayStatus does not call this, so whoever shows or hides the person has to do
        // it as well.
        foreach (ScenarioEffector effector in attachEffects.Values) effector.OrNone()?.SceneObject.SetActive(visible);
    }

    /// <summary>In place of the effect that was there. None takes it away.</summary>
    public T? AttachEffect<T>(ModelEffectType effectType) where T : Model2DEffectBase
    {
        // Runs before the choice, so None and unknown values also leave the image without an
        // effect, and CurrentEffectType at None.
        DetachEffect();
        SceneObject image = rawImage.SceneObject;
        currentEffect = effectType switch
        {
            ModelEffectType.ShadeTree => image.AddComponent<Model2DShadeTreeController>(),
            ModelEffectType.LossLikely => image.AddComponent<Model2DLossLikelyController>(),
            ModelEffectType.Cloud => image.AddComponent<Model2DCloudController>(),
            ModelEffectType.ShadeTreeWide => image.AddComponent<Model2DShadeTreeWideController>(),
            ModelEffectType.Hologram => image.AddComponent<Model2DHologramController>(),
            _ => null,
        };
        if (currentEffect is null) return null;
        CurrentEffectType = effectType;
        currentEffect.Setup();
        if (currentEffect is Model2DShadeTreeWideController wide) wide.ReferenceTransform = (RectTransform)Transform;
        // Null here means only that the effect is not a T. Asking for Hologram with the cloud
        // controller as T returns null, yet the hologram is attached and stays until DetachEffect.
        return currentEffect as T;
    }

    public void DetachEffect()
    {
        currentEffect?.Destroy();
        (currentEffect, CurrentEffectType) = (null, ModelEffectType.None);
    }

    private void SetPosition(Vector3 position)
    {
        currentPosition = position;
        UpdateLocalPosition();
    }

    /// <summary>
    /// The field comes by reference, so one method serves both axes: it stops the motion found
    /// there and stores the new one. A duration of 0 starts no motion; the target is set and
    /// onFinished called before this returns, so a caller must be ready for its callback at once.
    /// </summary>
    private void Move(ref Motion? running, Func<float> get, Action<float> set, float target, float duration, Action? onFinished)
    {
        running?.Kill();
        running = null;
        if (duration != 0)
        {
            running = Motion.To(get, set, target, duration).With(Ease.Linear).On(this).OnFinish(onFinished);
            return;
        }

        set(target);
        onFinished?.Invoke();
    }
}
