namespace Velmo;

/// <summary>Which of a costume's bodies somebody wears on a stage.</summary>
public enum ModelPrefabType
{
    Default = 0,
    Sit = 1,
    Guitar = 2,
}
