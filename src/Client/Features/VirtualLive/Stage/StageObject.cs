namespace Velmo;

/// <summary>A stage that stands, and what stands on it.</summary>
/// <param name="decorations">None on a bare stage.</param>
/// <param name="extentionModel">What only the hall has; none for most stages.</param>
public readonly record struct StageObject(SceneObject? stage, SceneObject[]? decorations, SceneObject? extentionModel);
