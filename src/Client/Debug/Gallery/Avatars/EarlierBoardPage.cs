namespace Velmo;

/// <summary>The board of the concerts before the last one.</summary>
public sealed class EarlierBoardPage : CheerBoardPage
{
    protected override int Tab => 1;
}
