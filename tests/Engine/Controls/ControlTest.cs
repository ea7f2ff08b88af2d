/*
 * Makes a root canvas before each test and steps the game once, so that derived tests can put
 * plates on it with Add and then press them.
 */
using Velmo.Engine.Tests.Interface;

namespace Velmo.Engine.Tests.Controls;

/// <summary>A canvas on a screen of 1920 × 1080.</summary>
public abstract class ControlTest : GameTest
{
    protected ControlTest()
    {
        Root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        Step();
    }

    protected SceneObject Root { get; }

    protected static SceneObject Add(SceneObject parent, string name, Rect place) => Plate.Add(parent, name, place).SceneObject;
}
