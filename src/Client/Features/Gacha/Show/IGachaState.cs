namespace Velmo;

/// <summary>One step of the show of a draw. The steps stand in a queue, and each says itself when the next one comes.</summary>
public interface IGachaState
{
    /// <summary>Off: whoever skips the show sees it all the same.</summary>
    bool IsEnableSkip { get; }

    void Init(ScreenLayerGachaAnimation controller);

    /// <summary>Every frame, while it is the present one.</summary>
    void Execute(ScreenLayerGachaAnimation controller);

    /// <summary>The player has tapped.</summary>
    void Click(ScreenLayerGachaAnimation controller);

    /// <summary>Also called when it was skipped and never began.</summary>
    void Exit(ScreenLayerGachaAnimation controller);
}
