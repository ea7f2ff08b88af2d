namespace Velmo;

/// <summary>A cut-in that the server has drawn for the live about to start.</summary>
[MessagePackObject(true)]
public sealed class IngameComboCutin
{
    public int cardId1;
    public int cardId2;
    public int ingameCutinCharacterId;
}
