/*
 * Plays the talk between songs by turning timed events into calls on performers, the stage and the
 * subtitles. Setup has to come first, since the other methods need its controller and root.
 * SpawnCharacter gives somebody a slot and wraps the stage's model in a PerformerModel; later
 * events look that performer up by Character3dId, and Free empties the slot. An offset is handed
 * on so that movements start part of the way through, and steps due at a later moment go through
 * Later.
 */
using Velmo.Core.Model;

namespace Velmo;

/// <summary>Those who talk between two songs, at most six at a time. Everything may begin late.</summary>
public sealed class MasterOfCeremonyManager
{
    public const int MaxCharacterCount = 6;

    private const int FootLayer = (int)MotionController.PLAYABLE_LAYER.MOTION_OVERRIDE;
    private const float MotionFade = 0.5f, TurnTime = 0.3f, ShareOfStep = 0.3f, Centimetre = 0.01f;

    /// <summary>
    /// Shares its index with spawnCharacters; null marks a free slot, so both change together.
    /// </summary>
    private readonly int?[] spawnCharacterIds = new int?[MaxCharacterCount];
    private readonly PerformerModel?[] spawnCharacters = new PerformerModel?[MaxCharacterCount];
    private VirtualLiveController controller = null!;
    private SceneObject root = null!;

    public void Setup(VirtualLiveController controller, SceneObject parent) =>
        (this.controller, root) = (controller, new SceneObject("McRoot", parent) { Layer = LayerID.LivePV });

    /// <summary>Where somebody stands, or can stand. Whoever comes as the seventh takes the first one's place.</summary>
    public int GetSpawnCharacterIndex(int character3dId)
    {
        int slot = Array.IndexOf(spawnCharacterIds, character3dId);
        // Somebody already here keeps their slot, others take the lowest free one: with ids 12,
        // null, 30, asking for 30 gives 2 and for 45 gives 1.
        if (slot < 0) slot = Array.IndexOf(spawnCharacterIds, null);
        if (slot >= 0) return slot;
        LogUtility.LogError("表示キャラクター上限を超えています.");
        return 0;
    }

    /// <param name="offset">Seconds by which it is late.</param>
    public void SpawnCharacter(CharacterSpawnEvent it, float offset)
    {
        int slot = GetSpawnCharacterIndex(it.Character3dId);
        Free(slot);
        // The id is written after this check, so when the stage has no model the slot stays free
        // and later events for this character find nobody.
        if (controller.stage.SpawnCharacter(slot, it.Character3dId) is not { } model) return;
        spawnCharacterIds[slot] = it.Character3dId;
        PerformerModel performer = spawnCharacters[slot] = new SceneObject("Performer", root) { Layer = LayerID.LivePV }.AddComponent<PerformerModel>();
        performer.SetUp(model);
        performer.MotionController.BreatheSince(offset);
        performer.SetPosition(it.Position);
        performer.Rotation(it.RotationY, 0, 0);
        performer.ChangeMotion(it.MotionKey, 0, offset);
        performer.ChangeFacial(it.FaicialKey, 0, offset);
        performer.ResetSpringBone();
        controller.stage.FindPeople();
        controller.stage.SpawnEffect(it.EffectKey, it.Position, offset);
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void UnspawnCharacter(CharacterUnspawnEvent it, float offset)
    {
        if (Find(it) is not { } performer) return;
        int slot = Array.IndexOf(spawnCharacters, performer);
        // Read before Free destroys the performer, because the effect belongs where they stood.
        Vector3 place = performer.Transform.Position;
        Free(slot);
        controller.stage.SpawnEffect(it.EffectKey, place, offset);
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void MotionCharacter(CharacterMotionEvent it, float offset)
    {
        Find(it)?.ChangeMotion(it.MotionKey, MotionFade, offset);
        Find(it)?.ChangeFacial(it.FaicialKey, MotionFade, offset);
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void RotateCharacter(CharacterRotateEvent it, float offset)
    {
        if (Find(it) is not { } performer) return;
        performer.Rotation(it.RotationY, it.Duration, offset);
        // A turn that is already over needs no steps, and a duration of zero would be divided by
        // below.
        if (it.Duration <= 0 || offset >= it.Duration) return;
        // The feet fade in over this share and out over an equal one at the end. For a turn of 2
        // seconds that is 0.5 late, the fade is 0.6 and the speed 0.5; the fade out begins in 0.9
        // seconds, and the speed returns to 1 in 1.5.
        float fade = it.Duration * ShareOfStep;
        performer.SetLayerWeight(FootLayer, 1, fade, offset);
        performer.SetSpeed(FootLayer, 1 / it.Duration);
        performer.ChangeFootMotion(it.RotationKey, 0, 0);
        Later(performer, it.Duration - fade - offset, late => performer.SetLayerWeight(FootLayer, 0, fade, late));
        Later(performer, it.Duration - offset, _ => performer.SetSpeed(FootLayer, 1));
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void MoveCharacter(CharacterMoveEvent it, float offset)
    {
        if (Find(it) is not { } performer) return;
        // Comes before Move, because the direction is measured from where the performer stands
        // now.
        performer.Rotation(it.Position, TurnTime, offset);
        performer.ChangeMotion(it.MoveKey, TurnTime, offset);
        performer.Move(it.Position, it.Duration, offset);
        // The last turn ends together with the walk: for one of 3 seconds that is 1 late, it
        // begins in 1.7. If less than TurnTime is left, it begins at once, already partly done.
        Later(performer, it.Duration - TurnTime - offset, late =>
        {
            performer.Rotation(it.RotationY, TurnTime, late);
            performer.ChangeMotion(it.MotionKey, TurnTime, late);
        });
    }

    /// <summary>Of several who say the same, one has the text.</summary>
    /// <inheritdoc cref="SpawnCharacter"/>
    public void TalkCharacter(CharacterTalkEvent it, float offset)
    {
        Find(it)?.PlayVoice(it.VoiceKey, offset);
        // An event without text leaves the current subtitle alone, while one whose time has run
        // out makes Subtitles hide. An unknown speaker gives an empty name.
        if (!string.IsNullOrEmpty(it.Serif)) controller.Subtitles.Show(controller.BootData.CharacterModelDataDict.GetValueOrDefault(it.Character3dId)?.Character, it.Serif, it.Duration - offset);
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void UpdateStageLight(LightEvent it, float offset) => controller.stage.UpdateStageAmbientLight(it.LightColor, it.Intensity, it.Duration, offset);

    /// <inheritdoc cref="SpawnCharacter"/>
    public void UpdateCharacterLight(LightEvent it, float offset)
    {
        // Does not use Find: somebody not here yet resolves to the free slot they would get next,
        // and the light goes to that slot.
        int slot = GetSpawnCharacterIndex(it.Character3dId);
        controller.stage.UpdateCharacterAmbientLight(it.LightColor, it.Intensity, slot, it.Duration, offset);
        controller.stage.UpdateCharacterRimLight(it.LightColor, slot, it.Duration, offset);
    }

    /// <summary>As large as whoever it belongs to.</summary>
    public void SpawnStageObject(StageObjectSpawnEvent it)
    {
        if (controller.stage.SpawnStageObject(it.ObjectKey ?? "") is not { } thing) return;
        MasterCharacter3D? owner = MasterDataManager.Instance.GetCharacter3D(it.Character3dId);
        // Turns centimetres into metres, so 158 gives a scale of 1.58; without an owner or a
        // character record the scale is 1.
        float height = owner is null ? 1 : MasterDataManager.Instance.GetMasterGameCharacter(owner.characterId)?.height * Centimetre ?? 1;
        (thing.Transform.LocalPosition, thing.Transform.LocalEulerAngles, thing.Transform.LocalScale) = (it.Position, new Vector3(0, it.Rotation, 0), new Vector3(height));
    }

    /// <inheritdoc cref="SpawnCharacter"/>
    public void UpdateGlobalSpotlight(GlobalSpotlightEvent it, float offset) => controller.stage.UpdateGlobalSpotLight(
        controller.stage.GlobalSpotLight.OuterColor, it.CenterPosition, it.FadeStartRadius, it.FadeEndRadius, it.Duration, offset);

    /// <summary>Everybody goes, and takes along what stood there.</summary>
    public void UnLoad()
    {
        for (int slot = 0; slot < MaxCharacterCount; slot++) Free(slot);
        controller.stage.UnspawnCharacters();
        controller.stage.UnspawnStageObjects();
        controller.stage.UnspawnEffects();
        controller.Subtitles.Hide();
    }

    /// <summary>Whoever is not there does nothing.</summary>
    private PerformerModel? Find(BaseEvent it) => Array.IndexOf(spawnCharacterIds, it.Character3dId) is >= 0 and int slot ? spawnCharacters[slot] : null;

    private void Free(int slot)
    {
        // The stage lets go of its model first, as SetUp hung it below the performer's object,
        // which is destroyed next.
        controller.stage.UnspawnCharacter(slot);
        spawnCharacters[slot]?.SceneObject.DestroyImmediate(); // Or their last gesture would be laid over the first frame of a song.
        (spawnCharacters[slot], spawnCharacterIds[slot]) = (null, null);
    }

    /// <summary>Not when they have gone meanwhile.</summary>
    /// <param name="then">Told by how many seconds it is late.</param>
    private static void Later(PerformerModel performer, float seconds, Action<float> then)
    {
        // A moment already past is acted on immediately, so -0.3 calls then with 0.3. Otherwise
        // the wait is tied to the performer's object, which Free destroys.
        if (seconds <= 0) then(-seconds);
        else Motion.Call(seconds, () => then(0), unscaled: true).On(performer.SceneObject);
    }
}
