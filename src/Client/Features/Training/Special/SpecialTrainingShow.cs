/*
 * Runs the training effect as one asynchronous path: OnInitComponent starts Play, which awaits
 * Load and Watch and then calls OnFinishedAnimation. The cancellation source carries two signals:
 * cancelled means that the player tapped, null means that the screen has been released. Both end
 * the waiting loops, but after a release Play no longer reports an end. Release hands back
 * pictures, sounds, camera and effect, and may run twice. Subclasses supply just the screen type
 * under which the layer is removed.
 */
namespace Velmo;

/// <summary>Plays the effect of special training with the pictures of a card. A tap leads to what comes next.</summary>
public abstract class SpecialTrainingShow : ScreenLayer, ISpecialTrainingScreen
{
    public const string RESOURCE_NAME = "fx_lesson_special_training_01";

    private const string ROOT_KEY = "root", BEFORE_CARD_KEY = "before_card", BEFORE_CARD_ADD_KEY = "before_card_add", AFTER_CARD_KEY = "after_card";
    private const string Sounds = "SE_LESSON";

    private const string Normal = "card_normal", Trained = "card_after_training", Place = "after_place", Person = "after_person";

    [Part] private readonly Camera effectCamera = null!;
    [Part] private readonly FilmedImage effectImage = null!;

    private SpecialTrainingCardInfo? cardInfo;
    private Action? onFinished;
    private SceneObject? effectRoot;
    private CardPictures? pictures;
    private CancellationTokenSource? cancellationTokenSource;

    protected abstract MenuScreenType ScreenType { get; }

    /// <summary>
    /// A missing source counts as skipped, so that loops still waiting when Release has run come to
    /// an end.
    /// </summary>
    private bool IsSkipped => cancellationTokenSource is null or { IsCancellationRequested: true };

    public static CardPictures LoadPictures(MasterCard card)
    {
        // The whole pictures come from the still bundle, place and person from the layer bundle.
        // Dress looks them up by the same four names.
        string stills = AssetBundleNames.GetMemberStillName(card.assetbundleName), layers = AssetBundleNames.GetMemberGachaCardAssetBundleName(card.assetbundleName);
        return CardPictures.Load((stills, Normal), (stills, Trained), (layers, Place), (layers, Person));
    }

    /// <summary>Gives the effect the pictures and the colour of a card.</summary>
    public static void Dress(SceneObject effect, MasterCard card, CardPictures pictures)
    {
        // A painter that the effect lacks is passed over, so an effect may come with one of the
        // two or neither.
        foreach (string name in (string[])[BEFORE_CARD_KEY, BEFORE_CARD_ADD_KEY]) Find(effect, name)?.Show(pictures[Normal], null, null);
        if (Find(effect, AFTER_CARD_KEY) is { } after)
        {
            after.Show(pictures[Trained], pictures[Place], pictures[Person]);
            after.Blink = pictures.FindBlink("after_blink");
            if (after is FreshPicture fresh) fresh.Old = pictures[Normal];
        }

        Color color = ColorUtility.GetCharacterColor(card.characterId);
        // Inactive painters are included, since one that is switched on later needs the colour as
        // well.
        foreach (PicturePainter painter in effect.GetComponentsInChildren<PicturePainter>(includeInactive: true)) painter.Color = color;
    }

    public void Setup(SpecialTrainingCardInfo cardInfo, Action? onFinished) => (this.cardInfo, this.onFinished) = (cardInfo, onFinished);

    /// <summary>
    /// A tap merely cancels. The loops in Load and Watch notice it, and Play then goes on to the
    /// end as usual.
    /// </summary>
    public void OnClickScreen() => cancellationTokenSource?.Cancel();

    /// <summary>Once: whoever waits for it goes on.</summary>
    public void OnFinishedAnimation()
    {
        Action? callback = onFinished;
        onFinished = null;
        // The callback must run before Leave: it may add the result screen, and Leave removes this
        // layer at once when it finds no active result to wait for.
        callback?.Invoke();
        Leave().Forget();
    }

    protected override void OnInitComponent()
    {
        // The source must exist before Play starts, because null reads as skipped.
        cancellationTokenSource = new CancellationTokenSource();
        Play().Forget();
    }

    protected override void OnExited() => Release(keepsCamera: true);

    /// <summary>The scene may end in its middle.</summary>
    protected override void OnDestroyed() => Release(keepsCamera: false);

    private void Release(bool keepsCamera)
    {
        // Waiting loops are cancelled first, then the field is cleared, which tells Play that the
        // screen has gone. What is released below is set to null, so a second call passes over it.
        cancellationTokenSource?.Cancel();
        cancellationTokenSource = null;
        pictures?.Release();
        pictures = null;
        if (SoundManager.ExistsInstance) SoundManager.Instance.Unload(Sounds);
        if (effectRoot is null) return;
        // The camera hangs under effectRoot while the effect lives and would be destroyed with it.
        // On exit it is taken back first.
        if (keepsCamera) Hang(effectCamera.Transform, Transform);
        effectRoot.Destroy();
        effectRoot = null;
    }

    /// <summary>Keeps its place beside its new parent.</summary>
    private static void Hang(Transform camera, Transform parent)
    {
        // The local position is read before the parent changes and written back afterwards, while
        // scale and rotation are reset.
        Vector3 place = camera.LocalPosition;
        camera.SceneObject.SetParent(parent.SceneObject, keepWorld: false);
        (camera.LocalScale, camera.LocalRotation, camera.LocalPosition) = (Vector3.One, Quaternion.Identity, place);
    }

    /// <summary>Its last picture stays until the result stands before it: nobody shall see the menu in between.</summary>
    private async Task Leave()
    {
        ScreenManager manager = ScreenManager.Instance;
        // Waits while the result is active but not yet playing. If it is not active, or has no
        // layer, the loop ends at once.
        while (manager.IsActiveScreen(MenuScreenType.SpecialTrainingResult)
            && manager.GetLayerComponent<ScreenLayer>(MenuScreenType.SpecialTrainingResult) is { ScreenLayerState: not State.Playing }) await Frames.Next();
        // The manager may have been destroyed during the wait.
        if (manager.IsAlive()) manager.RemoveScreen(ScreenType);
    }

    private async Task Play()
    {
        // A failure is logged and goes no further, so the end below is still reached and the
        // player gets on to the result without the effect.
        try
        {
            if (await Load() is { } effect) await Watch(effect);
        }
        catch (Exception error)
        {
            LogUtility.LogException(error);
        }

        // Somebody who has left it in another way needs no end.
        if (cancellationTokenSource is not null) OnFinishedAnimation();
    }

    private async Task<SceneObject?> Load()
    {
        SoundManager.Instance.Load(Sounds, Sounds + ".acb");
        if (cardInfo?.MasterCard is not { } card) return null;
        // The field makes Release responsible for the pictures, even those that came with
        // cardInfo. The local keeps them within reach after an await, when Release may have
        // cleared the field.
        CardPictures loading = pictures = cardInfo.Pictures ?? LoadPictures(card);
        Template? template = await AssetBundleUtility.LoadOrDownloadAsset<Template>(AssetBundleNames.GetEffectLessonBundleName(), RESOURCE_NAME);
        while (!loading.IsReady && !IsSkipped) await Frames.Next();
        // Checked after both waits: a tap or an exit during loading builds no effect, and Play
        // skips Watch.
        if (template is null || IsSkipped) return null;

        effectRoot = new SceneObject("Effect_Root");
        Hang(effectCamera.Transform, effectRoot.Transform);
        SceneObject effect = template.Create(effectRoot);
        effect.SetLayer(LayerID.EffectOverlay);
        // The painters get their pictures before Watch starts the timeline, so no frame plays
        // undressed.
        Dress(effect, card, loading);
        return effect;
    }

    private static CardPainter? Find(SceneObject effect, string name) => effect.FindDeep(name)?.GetComponent<CardPainter>();

    private async Task Watch(SceneObject effect)
    {
        TimelineDirector director = effect.GetComponentInChildren<TimelineDirector>()!;
        director.Bind("Camera", effectCamera.SceneObject);
        director.End = TimelineEnd.Stop;
        director.Play();
        effectImage.Film(effectCamera);
        while (director.IsPlaying && !IsSkipped) await Frames.Next();
        // Release may have destroyed the effect during the wait, and the director with it.
        if (!director.IsAlive()) return;
        // Whoever leads on early sees the new picture all the same, and no longer hears the old one.
        director.End = TimelineEnd.Hold;
        // The time jumps to the end and is evaluated by hand, so a skipped show and one played
        // through rest on the same last picture.
        director.Time = director.Duration;
        director.Evaluate();
    }
}
