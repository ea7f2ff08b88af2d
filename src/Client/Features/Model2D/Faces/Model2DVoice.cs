namespace Velmo;

/// <summary>Moves a mouth: with a voice, by its loudness, or to values that somebody sets while words appear without one.</summary>
public sealed class Model2DVoice
{
    /// <summary>Below this level the mouth is shut, and above it open far enough to be seen.</summary>
    private const float Silence = 0.06f, LeastOpen = 0.2f;

    private PuppetValue? mouthParam;
    private float targetValue, currentValue, initializeParam;
    private float targetValueScale = 1, powK = 1.75f;
    private bool isExecuteBlend;

    public enum LipMode
    {
        SyncVoice = 0,
        Manual = 1,
    }

    public enum LipSyncStatus
    {
        None = 0,
        Ready = 1,
        Sync = 2,
        Finished = 3,
    }

    public enum UseVoiceResourceType
    {
        /// <summary>This person's own.</summary>
        Unique = 0,

        /// <summary>One that was played for somebody else.</summary>
        Reference = 1,
    }

    public LipMode LipControlMode { get; set; } = LipMode.SyncVoice;

    public LipSyncStatus CurrentLipSuncStatus { get; private set; }

    public UseVoiceResourceType VoiceResourceType { get; private set; }

    public AudioAnalyzer? CurrentAnalyzer { get; private set; }

    public AudioPlayback? CurrentPlayback { get; private set; }

    /// <param name="targetParam">None: this person's mouth does not move.</param>
    public void SetUp(PuppetValue? targetParam)
    {
        if (targetParam is null) return;
        mouthParam = targetParam;
        initializeParam = targetValue = currentValue = targetParam.Value;
    }

    /// <param name="onFinished">Also called when there is no such voice.</param>
    public void Play(string voiceId, float volume = 1, Action? onFinished = null)
    {
        uint id = SoundManager.Instance.PlayVoice(voiceId, volume, analyzer => CurrentAnalyzer = analyzer, onFinished);
        Follow(SoundManager.Instance.GetPlayback(id), UseVoiceResourceType.Unique);
        if (id == 0) onFinished?.Invoke();
    }

    /// <summary>Speaks along with a voice that sounds already.</summary>
    public void PlayReference(AudioAnalyzer? refAnalyzer, AudioPlayback? refPlayback, Action? onFinished = null)
    {
        CurrentAnalyzer = refAnalyzer;
        Follow(refPlayback, UseVoiceResourceType.Reference);
        if (refPlayback is null) onFinished?.Invoke();
    }

    public void SetValue(float value) => (targetValue, isExecuteBlend) = (value, true);

    /// <param name="isBlend">Off: in manual mode the mouth follows the motions again.</param>
    public void Reset(bool isBlend) => (targetValue, isExecuteBlend) = (initializeParam, isBlend);

    /// <param name="a">How loud a voice counts.</param>
    /// <param name="b">Above 0: loud ones count more.</param>
    public void SetLipSyncK(float a, float b) => (targetValueScale, powK) = (a, b);

    /// <summary>Once a frame, after the motions.</summary>
    public void UpdateParam()
    {
        if (mouthParam is null) return;
        if (LipControlMode == LipMode.SyncVoice) FollowVoice();
        else if (!isExecuteBlend) targetValue = mouthParam.Value;
        if (Time.HasSixtiethStep) currentValue += (targetValue - currentValue) * Haste;
        mouthParam.Value = currentValue;
    }

    /// <summary>A shut mouth opens quickly. Then it moves softly, and most softly when it is almost there.</summary>
    private float Haste => currentValue < 0.1f ? 0.6f : MathF.Abs(targetValue - currentValue) < 0.1f ? 0.2f : 0.25f;

    private void Follow(AudioPlayback? playback, UseVoiceResourceType type)
    {
        (CurrentPlayback, VoiceResourceType) = (playback, type);
        CurrentLipSuncStatus = playback is null ? LipSyncStatus.Finished : LipSyncStatus.Ready;
    }

    private void FollowVoice()
    {
        switch (CurrentLipSuncStatus)
        {
            case LipSyncStatus.Finished:
                (CurrentLipSuncStatus, isExecuteBlend) = (LipSyncStatus.None, false);
                break;
            case LipSyncStatus.Ready when CurrentPlayback?.Status == PlaybackStatus.Preparing:
                isExecuteBlend = false;
                break;
            case LipSyncStatus.Ready or LipSyncStatus.Sync:
                isExecuteBlend = true;
                CurrentLipSuncStatus = LipSync() ? LipSyncStatus.Finished : LipSyncStatus.Sync;
                break;
        }
    }

    /// <summary>Opens the mouth as far as the voice is loud now. Returns whether it has ended.</summary>
    private bool LipSync()
    {
        if (CurrentPlayback is not { Status: not PlaybackStatus.Removed })
        {
            targetValue = initializeParam;
            return true;
        }

        float level = (CurrentAnalyzer?.Rms ?? 0) * targetValueScale, open = MathF.Pow(level + 1, powK) * level;
        targetValue = open < Silence ? 0 : Math.Clamp(open, LeastOpen, 1);
        return false;
    }
}
