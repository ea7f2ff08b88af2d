namespace Velmo;

/// <summary>Makes the parts of an evening from its programme.</summary>
public static class StateFactory
{
    public static IState[] Create(VirtualLiveBootData bootData) => [new WaitState(), .. bootData.VirtualLiveDataList.Select(Create), new FinalState()];

    private static IState Create(BaseVirtualLiveData part) => part is LiveData song ? new LiveState(song) : new MCState((MCData)part);
}
