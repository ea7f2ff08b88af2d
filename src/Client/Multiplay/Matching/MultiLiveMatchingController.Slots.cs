namespace Velmo.Multiplay;

/// <summary>Each of these has one listener: the screen that is in charge. Setting it replaces the one before.</summary>
public sealed partial class MultiLiveMatchingController
{
    /// <summary>The player has left, as wished.</summary>
    public Action? OnDisconnect { get; set; }

    /// <summary>The player is in a room.</summary>
    public Action? OnJoinRoom { get; set; }

    public Action? OnCreatePrivateRoomFailed { get; set; }

    public Action<MatchingErrorReason>? OnMatchingFailed { get; set; }

    /// <summary>Nobody else comes in.</summary>
    public Action? OnFixedParty { get; set; }

    /// <summary>Somebody has gone before the live, and so it ends for all.</summary>
    public Action? OnDissolutionParty { get; set; }

    /// <summary>Gets the seconds that are left.</summary>
    public Action<int>? OnUpdateCountDownTimer { get; set; }

    /// <summary>Gets who, and how much of it.</summary>
    public Action<string, float>? OnUpdateLoadingProgress { get; set; }

    /// <summary>Gets who, and which song; 0 when it is left to the others.</summary>
    public Action<string, int>? OnPlayerSelectMusic { get; set; }

    /// <summary>Somebody looks at a difficulty.</summary>
    public Action<string, string>? OnPlayerSelectDifficulty { get; set; }

    /// <summary>Gets who, whether they are ready or no longer, and their difficulty.</summary>
    public Action<string, bool, string>? OnPlayerReadyFinal { get; set; }

    public Action<string, int>? OnReceiveStamp { get; set; }

    public Action? OnReadyFinalAll { get; set; }

    public Action? OnFixedSelectMusicAll { get; set; }

    public Action? OnLoadCompleteAll { get; set; }

    /// <summary>The live is known to the server: everybody but the master joins it there.</summary>
    public Action? OnRequireMemberStartAPI { get; set; }

    public Action? OnRequireTransitionLive { get; set; }

    public Action<MultiLiveRoomResult>? OnStartResult { get; set; }

    /// <summary>The song is drawn.</summary>
    public Action<MultiLiveRoomInfo>? OnFinishShuffle { get; set; }

    public Action<MultiLivePartyInfo>? OnUpdateParty { get; set; }

    /// <summary>The line was lost, or the room's master has ended it.</summary>
    public Action<MultiplayCallbackInfo>? OnErrorDisconnected { get; set; }

    public Action<int>? OnGeneratedPrivateNumber { get; set; }

    public Action<string, MultiLivePlayerProperty.Status>? OnPlayerStatusChanged { get; set; }

    /// <summary>Two stay: progress and stamps are heard from screen to screen.</summary>
    public void ClearCallbacks()
    {
        (OnDisconnect, OnJoinRoom, OnCreatePrivateRoomFailed, OnMatchingFailed) = (null, null, null, null);
        (OnFixedParty, OnDissolutionParty, OnUpdateCountDownTimer, OnPlayerSelectMusic) = (null, null, null, null);
        (OnPlayerSelectDifficulty, OnPlayerReadyFinal, OnReadyFinalAll, OnFixedSelectMusicAll) = (null, null, null, null);
        (OnLoadCompleteAll, OnRequireMemberStartAPI, OnRequireTransitionLive, OnStartResult) = (null, null, null, null);
        (OnFinishShuffle, OnUpdateParty, OnErrorDisconnected, OnGeneratedPrivateNumber) = (null, null, null, null);
        OnPlayerStatusChanged = null;
    }
}
