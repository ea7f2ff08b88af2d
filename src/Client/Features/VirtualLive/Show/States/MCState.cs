/*
 * Plays a talk from a list of timed events that move characters, lights, music and audience.
 * PreLoad reads the list, its length and the voices, Init goes back to the first event and sets
 * the stage, and Execute runs what has come due. Resume clears the scene and has the whole list
 * run again up to the present, while sounded keeps earlier sounds and music from being heard
 * twice.
 */
namespace Velmo;

/// <summary>Somebody talks.</summary>
public sealed class MCState(MCData mcData) : StageState(mcData)
{
    /// <summary>Seconds. Beyond it, its file is wrong, and the evening would never go on.</summary>
    private const float LongestTalk = 600;

    private const float MusicFade = 0.25f;

    private BaseEvent[] eventArray = [];
    /// <summary>
    /// startMCIndex is the next event to run; sounded is how many had run before the last Resume, 0
    /// without one.
    /// </summary>
    private int startMCIndex, sounded;

    public override void PreLoad(int index, VirtualLiveController controller)
    {
        base.PreLoad(index, controller);
        eventArray = mcData.MasterOfCeremonyData.GetEventArray();
        // The latest end counts, not the last event: 10 s from second 5 and 1 s from second 12
        // give 15000 ms. An empty list gives 0.
        Duration = (long)(Math.Min(eventArray.Select(static it => it.Time + it.Duration).DefaultIfEmpty().Max(), LongestTalk) * 1000);
        foreach (CharacterTalkEvent it in eventArray.OfType<CharacterTalkEvent>()) SoundManager.Instance.Prepare(it.VoiceKey ?? "");
    }

    public override void Init(long timeMs)
    {
        (startMCIndex, sounded) = (0, 0);
        controller.stage.Reset();
        controller.stage.SpawnStage(mcData.StageModelData);
        controller.avatar.RelayoutStage(mcData.StageModelData.StageInfo.Id);
        controller.VirtualLiveFrontView.SetActiveItemSelector(true);
    }

    public override void Execute(long timeMs)
    {
        // An event is due from its very second on, with late at 0. The list has to be in order of
        // Time, since the first event still to come ends the loop.
        while (startMCIndex < eventArray.Length && timeMs / 1000f - eventArray[startMCIndex].Time is >= 0 and float late)
        {
            BaseEvent happened = eventArray[startMCIndex++]; // Behind it already, should it fail.
            // The index already counts this event: with sounded at 5, sounds and music among the
            // first five are skipped, and the sixth is heard. Other events run again, for they
            // rebuild the scene.
            if (startMCIndex > sounded || happened is not (SoundEvent or BGMEvent)) Run(happened, late);
        }
    }

    public override void Uninit()
    {
        controller.stage.Reset();
        controller.MasterOfCeremonyManager.UnLoad();
    }

    /// <summary>Its music ends with it, whether or not its last words were heard.</summary>
    public override void FadeOut(float duration)
    {
        base.FadeOut(duration);
        SoundManager.Instance.StopBGM(duration);
    }

    /// <summary>Whoever comes back finds everybody where they are by now. What sounded goes on by itself.</summary>
    public override void Resume(long timeMs)
    {
        // Saved first and given back last, because Init sets both counters to 0. The next Execute
        // then catches up.
        int begun = startMCIndex;
        Uninit();
        controller.avatar.Refresh(timeMs);
        Init(timeMs);
        sounded = begun;
    }

    private void Run(BaseEvent happened, float late)
    {
        MasterOfCeremonyManager talk = controller.MasterOfCeremonyManager;
        switch (happened)
        {
            case CharacterSpawnEvent it: talk.SpawnCharacter(it, late); break;
            case CharacterUnspawnEvent it: talk.UnspawnCharacter(it, late); break;
            case CharacterMotionEvent it: talk.MotionCharacter(it, late); break;
            case CharacterRotateEvent it: talk.RotateCharacter(it, late); break;
            case CharacterMoveEvent it: talk.MoveCharacter(it, late); break;
            case CharacterTalkEvent it: talk.TalkCharacter(it, late); break;
            // Must stay ahead of the plain LightEvent, which would take it too.
            case LightEvent { Target: TargetLight.Character } it: talk.UpdateCharacterLight(it, late); break;
            case LightEvent it: talk.UpdateStageLight(it, late); break;
            case SoundEvent it: VirtualLiveSounds.PlayOnce(it.SoundKey, late); break;
            case BGMEvent it: ChangeMusic(it); break;
            case AudienceEvent it: ChangeAudience(it, late); break;
            case StageObjectSpawnEvent it: talk.SpawnStageObject(it); break;
            case GlobalSpotlightEvent it: talk.UpdateGlobalSpotlight(it, late); break;
            case AisacEvent { AisacKey: AisacKey.gaya_cheer } it: controller.avatar.UpdateVirtualLiveGayaCheer(it.Volume, it.Duration); break;
            case AisacEvent it: controller.avatar.UpdateVirtualLiveGayaNormal(it.Volume, it.Duration); break;
        }
    }

    private static void ChangeMusic(BGMEvent it)
    {
        SoundManager sounds = SoundManager.Instance;
        // New music also ends the old, which fades out while the new fades in.
        if (sounds.IsPlayingBGM || it.Play == BGMPlayState.OFF) sounds.StopBGM(MusicFade);
        if (it.Play == BGMPlayState.ON && it.BGMKey is { } cue) sounds.PlayBGM(cue, MusicFade);
    }

    private void ChangeAudience(AudienceEvent it, float late)
    {
        // A motion that the tables do not know leaves the audience as it is.
        if (MasterDataManager.Instance.GetMasterAvatarMotion(it.MotionId) is { } motion) controller.avatar.ChangeOtherAvatarMotion(motion, late);
    }
}
