namespace Velmo.Engine;

/// <param name="Parameter">Its place in <see cref="PuppetModel.Parameters"/>.</param>
/// <param name="Factor">How much of it counts.</param>
public readonly record struct PuppetShare(int Parameter, float Factor);
