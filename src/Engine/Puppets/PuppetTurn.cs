namespace Velmo.Engine;

/// <summary>Turns a relief in space: what lies nearer to the viewer goes further.</summary>
/// <param name="Aside">The pull that says how many degrees it looks to the right. −1: it never does.</param>
/// <param name="Up">The same upwards.</param>
/// <param name="Middle">Of what turns. It stays where it is.</param>
/// <param name="Depths">How far vertices lie before the middle.</param>
/// <param name="Firmness">1 grows narrow in a turn, as a face does. 0 keeps its outline, as a ball does.</param>
public sealed record PuppetTurn(int Aside, int Up, Vector2 Middle, float[] Depths, float[] Firmness) : PuppetBend;
