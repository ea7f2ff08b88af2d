namespace Velmo;

/// <summary>The lowest judgement that an effect lifts.</summary>
public enum ActivateNotesJudgmentType
{
    perfect = 0,
    great = 1,
    good = 2,
    bad = 3,
    miss = 4,
}
