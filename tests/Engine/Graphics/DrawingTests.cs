namespace Velmo.Engine.Tests;

public class DrawingTests : DrawingTest
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Theory]
    [InlineData("Default", 0, 0, "Default", 1, 0, true)]
    [InlineData("Default", -101, 0, "Default", 2, 0, true)]
    [InlineData("Default", 1, 0, "Default", 0, 0, false)]
    [InlineData("AreaBG", 0, 0, "Default", 1000, 0, false)]
    [InlineData("Default", 0, 5, "Default", 0, 2, true)] // The far one first.
    [InlineData("Default", 0, -2, "Default", 0, 0, false)]
    [InlineData("Default", 0, 0, "Default", 0, 0, true)] // The sequence decides.
    public void One_order_for_everything(string layer, int order, float z, string otherLayer, int otherOrder, float otherZ, bool isOtherInFront)
    {
        Place(Box(Red), layer, order, z);
        Place(Box(Blue), otherLayer, otherOrder, otherZ);
        Step();
        Assert.Equal(isOtherInFront ? "#0000ffff" : "#ff0000ff", At(0, 0));
    }

    private static void Place(Renderer renderer, string layer, int order, float z)
    {
        renderer.SortingLayer = SortingLayers.Find(layer);
        renderer.SortingOrder = order;
        renderer.Transform.LocalPosition = new Vector3(0, 0, z);
    }

    private Renderer Box(Color color, int size = 20) =>
        Add(list => list.AddShape(Shape.Box(new Vector2(size)), Matrix4x4.Identity, color));
}
