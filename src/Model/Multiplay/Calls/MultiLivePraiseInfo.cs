namespace Velmo.Multiplay;

/// <summary>Why a member of a shared live is praised: the combo, what it adds, and when.</summary>
public record struct MultiLivePraiseInfo(int score, int count, float time);
