/*
 * Carries plain values without checks; a new one holds 0, false and null throughout, which is what
 * VirtualLivePartyMember.Reset gives an emptied seat.
 */
namespace Velmo.Multiplay;

/// <summary>A visitor's leader card, power and titles.</summary>
public sealed class VirtualLivePlayerInfoData
{
    public int CardId { get; set; }

    public int CardLevel { get; set; }

    public int CardMRank { get; set; }

    public int TotalPower { get; set; }

    public string? DefaultImage { get; set; }

    public bool IsTranining { get; set; }

    public int MainHonorId { get; set; }

    public int MainHonorLevel { get; set; }

    public int[]? SubHonorIds { get; set; }

    public int[]? SubHonorLevels { get; set; }
}
