/*
 * Sets colour writing and the stencil for a command: pixels pass only where the count equals
 * MaskDepth, and there marking adds one and Lift takes one away.
 */
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>Masks of any shape. The stencil counts how many lie over each pixel.</summary>
public sealed unsafe partial class GraphicsDevice
{
    private void SetMask(in DrawCommand command)
    {
        bool isShown = command.Mask is MaskStep.None or MaskStep.MarkAndShow;
        gl.ColorMask(isShown, isShown, isShown, isShown);
        bool isMasked = command.MaskDepth > 0 || command.Mask != MaskStep.None;
        // Counts left from an earlier picture would spoil the comparison.
        if (isMasked) ClearStaleDepth();
        Switch(EnableCap.StencilTest, isMasked);
        gl.StencilFunc(StencilFunction.Equal, command.MaskDepth, 0xFF);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, command.Mask switch
        {
            MaskStep.None => StencilOp.Keep,
            MaskStep.Lift => StencilOp.Decr,
            _ => StencilOp.Incr,
        });
    }
}
