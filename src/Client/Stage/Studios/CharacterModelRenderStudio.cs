using System.Collections;
using Velmo.Core.Model;

namespace Velmo;

/// <summary>Films one singer, who moves and speaks. Whoever stands there stays until the next one is ready.</summary>
public sealed class CharacterModelRenderStudio : ModelRenderStudioBase
{
    /// <summary>In centimetres. Here people differ half as much from it as on a stage, or the smallest would be lost in the picture.</summary>
    private const float UsualHeight = 160;

    private MotionController? motionController;
    private CharacterModel? characterModel;
    private Routine? motionRequest;
    private Routine? voiceRequest;
    private int newestChange;
    private bool isChanging;

    /// <summary>Lifts the camera, in metres. Set it before <see cref="ModelRenderStudioBase.Initialize"/>.</summary>
    public float CameraOffsetPosition { get; set; }

    /// <summary>Of several wishes the last one counts; the others are not answered.</summary>
    public void ChangeModel(LiveCharacterModelData modelData, Action? onFinished, Action? onError = null)
    {
        isChanging = true;
        StartRoutine(Change(modelData, ++newestChange, onFinished, onError));
    }

    /// <summary>Once somebody stands there.</summary>
    public void PlayMotion(MasterGameCharacterUnit character, Model3dMotionType motionType, bool resetSpringBone)
    {
        StopRoutine(motionRequest);
        motionRequest = StartRoutine(WaitForModel(() => Play(AssetBundleNames.GetModel3DMotionBundleName(character, motionType), resetSpringBone)));
    }

    /// <summary>Once somebody stands there, whose lips it moves.</summary>
    public void PlaySystemVoice(MasterGameCharacter character, string unit, string prefix, int no, Action? callback)
    {
        StopRoutine(voiceRequest);
        voiceRequest = StartRoutine(WaitForModel(() =>
            CharacterUtility.PlaySystemVoice(character, unit, prefix, no, callback, analyzer => motionController.OrNone()?.SetLipSync(analyzer))));
    }

    protected override CameraSettingData CreateCameraSetting() => new(0.5f, 1, CameraOffsetPosition + 1.3f, CameraOffsetPosition + 0.95f);

    private static float HeightOf(MasterGameCharacter character) => ((character.height - UsualHeight) * 0.5f + UsualHeight) * 0.01f;

    private IEnumerator Change(LiveCharacterModelData modelData, int number, Action? onFinished, Action? onError)
    {
        // Whoever wishes twice in a frame gets the second one alone.
        yield return null;
        if (number != newestChange) yield break;
        ModelUtility.CreateCharacterModelAsync(modelData, default, HeightOf(modelData.Character!), stageRoot, Take, Fail);

        void Take(CharacterModel model)
        {
            // Another one is wanted by now.
            if (number != newestChange)
            {
                model.SceneObject.DestroyImmediate();
                return;
            }

            isChanging = false;
            Show(model, modelData.Character!);
            onFinished?.Invoke();
        }

        void Fail()
        {
            if (number != newestChange || !this.IsAlive()) return;
            isChanging = false;
            Log.Error("読み込み失敗.");
            onError?.Invoke();
        }
    }

    private void Show(CharacterModel newModel, MasterGameCharacter character)
    {
        SceneObject? leaving = Model;
        characterModel = newModel;
        Model = newModel.SceneObject;
        newModel.SetupHeelOffset();
        newModel.SetupFormation(0);
        if (MasterDataManager.Instance.GetMasterGameCharacterUnit(character.id, character.UnitType) is { } look)
            newModel.SetupSkin(look.SkinColor, look.SkinShadowColor1, look.SkinShadowColor2);
        motionController = Model.AddComponent<MotionController>();
        motionController.Setup();
        newModel.ResetSpringBone();
        ChangePlaces(leaving);
    }

    /// <summary>A frame later the new one has taken up a pose. Until then nobody is filmed.</summary>
    private void ChangePlaces(SceneObject? leaving)
    {
        IsHeld = true;
        SystemUtility.DelayInboke(1, () =>
        {
            bool isChange = leaving.IsAlive();
            leaving.OrNone()?.DestroyImmediate();
            if (!this.IsAlive()) return;
            IsHeld = false;
            if (isChange) KeepLastPicture();
        });
    }

    private IEnumerator WaitForModel(Action then)
    {
        while (isChanging || !motionController.IsAlive()) yield return null;
        then();
    }

    private void Play(string bundleName, bool resetSpringBone)
    {
        motionController!.ChangeMotion((int)MotionController.PLAYABLE_LAYER.FACIAL, bundleName, "face", "face_loop", 0, 0);
        motionController.ChangeMotion((int)MotionController.PLAYABLE_LAYER.MOTION, bundleName, "motion", "motion_loop", 0, 0);
        // Hair and hems hang from the new pose.
        if (resetSpringBone) SystemUtility.DelayInboke(1, () => characterModel.OrNone()?.ResetSpringBone());
    }
}
