namespace Velmo;

/// <summary>What of a stage moves with the bars.</summary>
public enum AnimationTarget
{
    StageModel = 0,
    StageDecorationModel1 = 1,
    StageDecorationModel2 = 2,
    StageDecorationModel3 = 3,
    ExtensionModel = 4,
}
