namespace Velmo.Engine;

/// <summary>What a shader will be asked to paint.</summary>
public enum ShaderUse
{
    /// <summary>Pictures, meshes, shapes and text without perspective.</summary>
    Everything,

    /// <summary>Nothing but pictures without perspective, such as those over a whole target.</summary>
    Pictures,

    /// <summary>Pictures that a camera sees in perspective.</summary>
    Scene,

    /// <summary>Meshes, with bones and without, that a camera sees in perspective and paints into one picture or into three at once.</summary>
    Stage,

    /// <summary>Pictures that fly about among those meshes.</summary>
    Particles,
}
