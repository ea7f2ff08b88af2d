namespace Velmo;

/// <summary>What the player has reached among the others, with a rank of their own.</summary>
public sealed class ScreenMultiLiveResultSelfScoreDetail : ScreenLiveResultScoreDetailBase;
