/*
 * Builds a character from the chosen head, body, colour and headwear, and plays a chosen motion on
 * it. Open signs in, fills the selectors and calls Load, which downloads the bundles, replaces the
 * model and goes on to ChangeMotion. The selectors' captions hold the choice: CreateData and
 * ChangeMotion read them when called. A new character changes the bodies and faces on offer, and a
 * new body the colours.
 */
using System.Collections;
using Velmo.Core.Model;

namespace Velmo;

/// <summary>Puts any head on any body in any colour, lets them move, and turns the light. What was made just now is judged here.</summary>
[Scene("Any head on any body, in any light: person=4, body=99/0001, motion=Result:21, yaw=180, panels=false")]
public sealed partial class FittingRoomController : SceneEntryPoint
{
    /// <summary>Players have it from their first start on.</summary>
    private const string Breath = "model3d/motion/common/default";

    [Part] private readonly CanvasGroup controls = null!;
    [Part] private readonly ViewerSelector characterSelector = null!;
    [Part] private readonly ViewerSelector faceSelector = null!;
    [Part] private readonly ViewerSelector headOptionalSelector = null!;
    [Part] private readonly ViewerSelector bodySelector = null!;
    [Part] private readonly ViewerSelector colorSelector = null!;
    [Part] private readonly ViewerSelector motionSelector = null!;

    private readonly FittingLists lists = new(static name => AssetBundleManager.Instance.GetAssetBundleContainsNameFiles([name]));
    private readonly List<MasterGameCharacter> characterList = [];
    private CharacterModel? characterModel;
    private MotionController? motionController;

    /// <summary>The number of a character.</summary>
    public int Person { get; set; } = 1;

    /// <summary>Clothes as the list names them; empty: the person's own.</summary>
    public string Body { get; set; } = "";

    /// <summary>Empty: the first one.</summary>
    public string Motion { get; set; } = "";

    public float Yaw { get; set; }

    /// <summary>Off: the person alone, for pictures.</summary>
    public bool Panels { get; set; } = true;

    /// <summary>
    /// Found by the caption at every call. Throws while the list is empty or no name fits, so Open
    /// fills characterList and the selector first.
    /// </summary>
    private MasterGameCharacter CurrentCharacter => characterList.First(it => it.FullName == characterSelector.Caption);

    /// <summary>
    /// Goes by the selector's caption, which must already show the new person. Bodies and faces
    /// differ from one to the next, so both lists are made anew.
    /// </summary>
    public void OnChangeCharacter(string name)
    {
        bodySelector.Fill(lists.Bodies(CurrentCharacter));
        bodySelector.Turn(0);
        faceSelector.Fill(lists.Faces(CurrentCharacter));
        faceSelector.Choose("");
        motionSelector.Choose("");
    }

    public void OnChangeBody(string name)
    {
        // The body's name is part of the folder searched: "99/0001" looks below
        // "color_variation/body/99/0001/" for the person's figure. DefaultColour comes first, so
        // the list is not empty even without variations.
        colorSelector.Fill(lists.Colours(CurrentCharacter, name));
        colorSelector.Choose("");
    }

    /// <summary>Shows what is chosen.</summary>
    public void Load()
    {
        LiveCharacterModelData data = CreateData();
        // Locked until the callback, so that no second load can be started from these controls.
        // Open also waits for this to be true again.
        controls.Interactable = false;
        AssetBundleUtility.DownLoadAssetBundle([Breath, .. data.GetAssetBundleNames().Where(static name => name.Length > 0)], () =>
        {
            // The old person goes only when the new bundles are there, and at once, so that the
            // two do not stand in each other.
            characterModel.OrNone()?.SceneObject.DestroyImmediate();
            characterModel = ModelUtility.CreateCharacterModel(data, new CharacterInfo(), stage);
            controls.Interactable = true;
            // Comes after the controls are free again, so another choice can be made when no model
            // came of this one.
            if (characterModel is null) return;
            characterModel.SetupFormation(0);
            motionController = characterModel.SceneObject.AddComponent<MotionController>();
            motionController.Setup();
            ChangeMotion();
        });
    }

    public void ChangeMotion()
    {
        if (motionSelector.Caption.Length == 0) return;
        (string bundle, string face, string body) = FittingLists.MotionOf(motionSelector.Caption);
        // "Result:21" gives the bundle "model3d/motion/result/21" with the clips "face" and
        // "motion".
        AssetBundleUtility.DownLoadAssetBundle([bundle], () =>
        {
            // The person may have been replaced or removed during the download. The field is read
            // only now, so the motion goes to whoever stands there.
            if (!motionController.IsAlive()) return;
            // A layer without a clip goes on as it was: "MC_Body:" labels leave the face alone,
            // "MC_Facial:" labels the body.
            if (face.Length > 0) motionController.ChangeMotion((int)MotionController.PLAYABLE_LAYER.FACIAL, bundle, face, "face_loop", 0, 0);
            if (body.Length > 0) motionController.ChangeMotion((int)MotionController.PLAYABLE_LAYER.MOTION, bundle, body, "motion_loop", 0, 0);
            // The model may be gone when the delay is over, so it is looked up again then.
            SystemUtility.DelayInboke(1, () => characterModel.OrNone()?.ResetSpringBone());
        });
    }

    public void Toggle(string panel)
    {
        // The name must be that of an object below the controls.
        SceneObject it = controls.SceneObject.FindDeep(panel)!;
        it.SetActive(!it.ActiveSelf);
    }

    public void OnClickBack() => SceneManager.Instance.RequestScene(SceneManager.Scene.Title);

    protected override void OnFirstFrame()
    {
        Templates.Create("GalleryGround", ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG));
        controls.SceneObject.SetActive(Panels);
        // Before Open, because that ends in Load, which hangs the model under the stage.
        CreateStage();
        StartRoutine(Open());
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        // Offers only those who have an entry among the character colours and at least one face
        // and one body.
        characterList.AddRange(lists.Characters(MasterDataManager.Instance.GetMasterGameCharacterMap()!.Values.Where(static it => ColorUtility.CHARACTER_COLORS.ContainsKey(it.id))));
        characterSelector.Fill(characterList.Select(static it => it.FullName));
        characterSelector.Choose(characterList.Find(it => it.id == Person)?.FullName ?? "");
        headOptionalSelector.Fill(lists.Headwear);
        motionSelector.Fill(lists.Motions);
        voicePackSelector.Fill(lists.VoicePacks);
        OnChangeVoicePack(voicePackSelector.Caption);
        // Must come before Body and Motion are chosen, as it refills the bodies and sets the
        // motion back.
        OnChangeCharacter(characterSelector.Caption);
        if (Body.Length > 0) bodySelector.Choose(Body);
        motionSelector.Choose(Motion);
        Load();
        while (!controls.Interactable) yield return null;
        GameLoop.Current.IsPreparing = false;
    }

    private LiveCharacterModelData CreateData()
    {
        // Resource 4 with the face "0001" gives "04/0001". The default colour is handed on as an
        // empty name, since it is an entry of the list and no bundle.
        string head = FormattableString.Invariant($"{CurrentCharacter.resourceId:00}/{faceSelector.Caption}"), colour = colorSelector.Caption;
        var data = new LiveCharacterModelData(CurrentCharacter, head, bodySelector.Caption, colour == FittingLists.DefaultColour ? "" : colour);
        if (headOptionalSelector.Caption != FittingLists.Nothing)
            data.HeadCostumeOptionals = [new MasterCostume3DModelOptional { part = "Head", assetbundleName = headOptionalSelector.Caption }];
        return data;
    }
}
