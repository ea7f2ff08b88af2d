namespace Velmo;

/// <summary>Colour and order, which the town's pictures and its people take alike.</summary>
/// <param name="renderer">What lies in this order. Asked for only when something is set.</param>
/// <param name="paint">Shows a colour.</param>
internal sealed class AreaLook(Func<Renderer> renderer, Action<Color> paint)
{
    public Color BaseColor
    {
        get;
        set
        {
            field = value;
            Paint();
        }
    } = Color.White;

    public Color MultiplicationColor
    {
        get;
        set
        {
            field = value;
            Paint();
        }
    } = Color.White;

    public int Order
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    }

    /// <summary>Added to the order.</summary>
    public int OrderOffset
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    }

    public string LayerName
    {
        get;
        set
        {
            field = value;
            ChooseLayer();
        }
    } = "Default";

    public void Paint() => paint(BaseColor * MultiplicationColor);

    /// <summary>For something that has just been built.</summary>
    public void Apply()
    {
        Paint();
        Sort();
        ChooseLayer();
    }

    private void Sort() => renderer().SortingOrder = Order + OrderOffset;

    private void ChooseLayer() => renderer().SortingLayer = Math.Max(0, SortingLayers.Find(LayerName));
}
