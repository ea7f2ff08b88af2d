namespace Velmo;

/// <summary>Which sounds the notes have. Those of the dummies are trials: the bundle bears the name in small letters.</summary>
public enum TapSeType
{
    Default = 0,
    Dummy01 = 1,
    Dummy02 = 2,
    Dummy03 = 3,
    Dummy04 = 4,
    Dummy05 = 5,
    Dummy06 = 6,
}
