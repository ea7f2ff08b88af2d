namespace Velmo;

/// <summary>Filters and sorts the copies of the waiting room.</summary>
public sealed class WaitingRoomFilterDialog : CardListFilterDialog;
