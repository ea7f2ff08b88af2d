namespace Velmo;

/// <summary>How somebody is in the hall.</summary>
public sealed class VirtualLivePlayerLiveBehaviour(IVirtualLivePlayer player) : VirtualLivePlayerBehaviourBase(player);
