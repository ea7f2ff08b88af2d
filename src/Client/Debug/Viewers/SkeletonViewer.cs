/*
 * Runs a debug scene that shows one small skeleton figure and lets its animations be picked from
 * two lists and its speed from a slider. After sign-in and download, CreateScreen has LoadModel
 * build a shared base model and a copy of it dressed as the person. The base supplies the
 * animation names for both lists, while clicks and the slider act on the copy, kept in the model
 * field. The first list sets the motion, the second an animation on track 1 or none.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>A small figure with all that it can do: motions on one track, faces over them on the other.</summary>
[Scene("A small figure, its motions and faces: person=4, motion=m_normal_walk01_f, face=face_joy, speed=0.5")]
public sealed class SkeletonViewer : SceneEntryPoint
{
    private const string Off = "off", BaseModel = "base_model";
    private const float MixTime = 0.2f;

    [Part] private readonly SceneObject spawnTrans = null!;
    [Part] private readonly ListView track1ListView = null!;
    [Part] private readonly ListView track2ListView = null!;
    [Part] private readonly CustomText speedText = null!;
    [Part] private readonly CustomSlider speedSlider = null!;
    /// <summary>
    /// Null until LoadModel has succeeded. The lists are filled only after that, so their handlers
    /// take it as present; the slider may call earlier and has to check.
    /// </summary>
    private SkeletonModelCharacter? model;

    /// <summary>The number of a character.</summary>
    public int Person { get; set; } = 1;

    public string Motion { get; set; } = "n_general_wait_01_f";

    public string Face { get; set; } = Off;

    public float Speed { get; set; } = 1;

    private string PersonModel => string.Create(CultureInfo.InvariantCulture, $"chr_{Person:000}");

    /// <summary>
    /// The text follows the value even without a model: 0.5 reads "0.50" whatever the culture.
    /// </summary>
    public void OnSpeedChanged(float value)
    {
        speedText.Content = value.ToString("0.00", CultureInfo.InvariantCulture);
        if (model is not null) model.AnimationTimeScale = value;
    }

    protected override void OnFirstFrame()
    {
        Templates.Create("GalleryGround", ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG));
        StartRoutine(Open());
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        yield return AssetBundleUtility.Download([AssetBundleNames.GetAreaSDName(BaseModel), AssetBundleNames.GetAreaSDName(PersonModel)], showDLIndicator: true);
        CreateScreen();
        ScreenManager.Instance.FadeOut(0, 0);
        ScreenManager.Instance.FadeIn(0, 0.5f);
        GameLoop.Current.IsPreparing = false;
    }

    private void CreateScreen()
    {
        // When a bundle or resource fails to load, the lists stay empty and Open still goes on to
        // fade in and end the preparing.
        if (LoadModel() is not { } baseModel) return;
        string[] names = [.. baseModel.Skeleton!.Data.Animations.Select(static animation => animation.Name)];
        Fill(track1ListView, names, name => model!.ChangeAnimation(name, true, null, MixTime));
        Fill(track2ListView, [Off, .. names], ChangeFace);
        // A mix time of 0 starts the first motion at once; later choices blend over 0.2 seconds.
        model!.ChangeAnimation(Motion, true, null, 0);
        ChangeFace(Face);
        speedSlider.Value = Speed;
        // Called directly, so that text and model get the speed without relying on the slider to
        // report its new value.
        OnSpeedChanged(Speed);
    }

    /// <summary>
    /// "off" is no animation: it clears track 1 and leaves the motion chosen in the other list
    /// alone.
    /// </summary>
    private void ChangeFace(string name)
    {
        if (name == Off) model!.ClearAnimation(1);
        else model!.ChangeAnimation(1, name, true, null, MixTime);
    }

    /// <summary>Builds the model that all have, and a copy of it that becomes the person.</summary>
    private SkeletonModelCharacter? LoadModel()
    {
        CharacterCacheData bones = new(), person = new();
        bones.Init(BaseModel);
        person.Init(PersonModel);
        // Stops at the first step that fails, before any scene object is made, so a failure leaves
        // nothing to clean up here.
        if (!(bones.LoadBundle() && bones.LoadResource() && person.LoadBundle() && person.LoadResource())) return null;

        // Created inactive, as it serves as the template for the copy and the source of names; the
        // copy is what gets the person's textures.
        var baseModel = new SceneObject("baseModel", spawnTrans, active: false).AddComponent<SkeletonModelCharacter>();
        baseModel.BuildFromCharacterCacheData(bones, isCacheJson: true);
        model = baseModel.Duplicate("model1", spawnTrans);
        model.BuildTextureFromCharacterCacheData(person, Vector2.One);
        model.Transform.LocalScale = Vector3.One;
        model.SortingOrder = -1; // Before the ground, behind the lists and whatever covers the screen.
        return baseModel;
    }

    private static void Fill(ListView list, string[] names, Action<string> choose)
    {
        list.OnInstantiate = cell => ((Model2DButtonViewerCell)cell).OnClick = clicked => choose(clicked.Text);
        list.Fill(names, static (Model2DButtonViewerCell cell, string name) => cell.Setup(name, Color.White));
    }
}
