namespace Velmo.Engine;

/// <summary>Lets hair and cloth hang askew: at 1 they are as far to the right as they are long.</summary>
/// <param name="Lengths">Of what hangs free above each vertex.</param>
public sealed record PuppetHang(int Pull, params float[] Lengths) : PuppetBend;
