namespace Velmo;

/// <summary>The next skill of the deck fires.</summary>
public sealed class SkillEvent(in MusicScoreInfo musicScoreInfo) : EventBase(musicScoreInfo);
