namespace Velmo.Engine;

/// <summary>Calls the hooks of all components in their order: by class order number, then by creation.</summary>
public sealed class ComponentHooks
{
    private static readonly Hook[] ListedHooks = [Hook.Update, Hook.Late, Hook.Pause, Hook.Resume, Hook.Quit];

    private static readonly Comparison<Component> ByOrder = static (a, b) =>
        a.Kind.Order != b.Kind.Order ? a.Kind.Order.CompareTo(b.Kind.Order) : a.Serial.CompareTo(b.Serial);

    private readonly Dictionary<Hook, OrderedComponents> listed = ListedHooks.ToDictionary(hook => hook, _ => new OrderedComponents());
    private readonly List<Component> awaitingFirstFrame = [];
    private long lastSerial;

    /// <summary>How many components are alive, hidden ones included.</summary>
    public int Count { get; private set; }

    internal long Register(Component component)
    {
        Count++;
        foreach (Hook hook in ListedHooks)
            if (component.Kind.Has(hook)) listed[hook].Add(component);
        return ++lastSerial;
    }

    internal void Forget(Component component)
    {
        Count--;
        foreach (Hook hook in ListedHooks)
            if (component.Kind.Has(hook)) listed[hook].HasGaps = true;
    }

    internal void AwaitFirstFrame(Component component) => awaitingFirstFrame.Add(component);

    internal void RunUpdates()
    {
        // In all lists: those that seldom run would hold whole scenes that are gone.
        foreach (OrderedComponents components in listed.Values) components.CloseGaps();
        RunFirstFrames();
        RunListed(Hook.Update);
    }

    internal void RunLate()
    {
        RunFirstFrames();
        RunListed(Hook.Late);
    }

    internal void RunListed(Hook hook) => listed[hook].Run(hook);

    /// <summary>Components made by a first-frame hook have theirs in the same step.</summary>
    private void RunFirstFrames()
    {
        while (awaitingFirstFrame.Count > 0)
        {
            using PooledList<Component> due = PooledList.Of(awaitingFirstFrame);
            awaitingFirstFrame.Clear();
            due.Items.Sort(ByOrder);
            foreach (Component component in due.Items)
                if (component is { HadFirstFrame: false, IsActiveAndEnabled: true }) component.Run(Hook.FirstFrame);
        }
    }

    /// <summary>One list for each order number, each in the order of creation.</summary>
    private sealed class OrderedComponents
    {
        private readonly SortedList<int, List<Component>> byOrder = [];

        public bool HasGaps { get; set; }

        public void Add(Component component)
        {
            if (!byOrder.TryGetValue(component.Kind.Order, out List<Component>? same)) byOrder[component.Kind.Order] = same = [];
            same.Add(component);
        }

        public void CloseGaps()
        {
            if (!HasGaps) return;
            HasGaps = false;
            foreach (List<Component> same in byOrder.Values) same.RemoveAll(static component => component.IsDestroyed);
        }

        public void Run(Hook hook)
        {
            // Hooks may add components and order numbers while the list is walked.
            bool needsFirstFrame = hook is Hook.Update or Hook.Late;
            for (int group = 0; group < byOrder.Count;)
            {
                int order = byOrder.GetKeyAtIndex(group);
                List<Component> same = byOrder.GetValueAtIndex(group);
                for (int i = 0; i < same.Count; i++)
                {
                    Component component = same[i];
                    if (component.IsActiveAndEnabled && (component.HadFirstFrame || !needsFirstFrame)) component.Run(hook);
                }

                group = byOrder.IndexOfKey(order) + 1;
            }
        }
    }
}
