/*
 * Builds the framebuffers behind a RenderTexture and finishes its pictures once drawing ends.
 * SetTarget calls CreateFrames when a target has no frame on this device, and FinishTarget when it
 * leaves one. The plain Frame holds the textures themselves. With several samples, drawing goes to
 * SmoothFrame instead, and FinishTarget copies that into Frame before Halve makes the smaller
 * copies. FinishTarget changes the bound framebuffers, so its callers bind what they need
 * afterwards.
 */
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>What stands behind a target: its pictures, depth, and several samples for each pixel.</summary>
public sealed unsafe partial class GraphicsDevice
{
    /// <summary>
    /// DrawBuffers takes Beside.Count + 1 entries from here, so a target can have two pictures
    /// beside it at most.
    /// </summary>
    private static readonly DrawBufferMode[] AllPictures =
        [DrawBufferMode.ColorAttachment0, DrawBufferMode.ColorAttachment1, DrawBufferMode.ColorAttachment2];

    private void CreateFrames(RenderTexture target)
    {
        // Eight wanted samples become four if the driver allows four. With 0 or 1 there is no
        // SmoothFrame.
        int samples = Math.Min(target.Samples, gl.GetInteger(GLEnum.MaxSamples));
        // Only the frame that is drawn into needs depth, so this one goes without when a
        // SmoothFrame follows.
        target.Frame = CreateFrame(target, samples: 0, hasDepth: target.HasDepth && samples <= 1);
        if (samples > 1) target.SmoothFrame = CreateFrame(target, samples, target.HasDepth);
        // New depth memory holds nothing defined; this makes ClearStaleDepth clear it before its
        // first use.
        target.IsDepthStale = true;
    }

    private GpuHandle CreateFrame(RenderTexture target, int samples, bool hasDepth)
    {
        uint frame = gl.GenFramebuffer();
        List<uint> memory = [];
        // Has to be asked before Add, which prepares the texture and so gives it a Gpu of this
        // device.
        bool isNew = target.Gpu?.Device != this;
        Add(target, 0);
        for (int i = 0; i < target.Beside.Count; i++) Add(target.Beside[i], i + 1);
        if (hasDepth) Reserve(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8);
        gl.DrawBuffers((uint)target.Beside.Count + 1, AllPictures);
        // New memory is undefined and must be cleared. A picture that was already on this device
        // keeps its content when only its frame is made.
        if (isNew || samples > 0)
        {
            // Clear obeys the colour mask, which a mask step may have left off.
            gl.ColorMask(true, true, true, true);
            gl.ClearColor(0, 0, 0, 0);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        // Deletes the frame and its renderbuffers but not the textures, which belong to their
        // pictures.
        return new GpuHandle(this, frame, (gl, name) =>
        {
            gl.DeleteFramebuffer(name);
            foreach (uint part in memory) gl.DeleteRenderbuffer(part);
        });

        void Add(RenderTexture picture, int place)
        {
            FramebufferAttachment attachment = FramebufferAttachment.ColorAttachment0 + place;
            if (samples > 0)
            {
                Reserve(attachment, picture.Format == TextureFormat.RgbaHalf ? InternalFormat.Rgba16f : InternalFormat.Rgba8);
                return;
            }

            Prepare(picture);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, attachment, TextureTarget.Texture2D, picture.Gpu!.Name, 0);
        }

        void Reserve(FramebufferAttachment attachment, InternalFormat format)
        {
            uint part = gl.GenRenderbuffer();
            memory.Add(part);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, part);
            // Zero samples gives ordinary storage, so the same call serves the depth of a plain
            // frame.
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)target.Width, (uint)target.Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, part);
        }
    }

    /// <summary>Before anybody reads the target: samples become pixels, and the smaller copies follow.</summary>
    private void FinishTarget()
    {
        if (target?.Frame is not { } frame || frame.Device != this) return;
        if (target.SmoothFrame is { } smooth)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, smooth.Name);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame.Name);
            for (int i = 0; i < TargetCount; i++)
            {
                // A blit reads one picture but writes to all draw buffers, so each picture gets a
                // pair and a copy of its own.
                gl.ReadBuffer(ReadBufferMode.ColorAttachment0 + i);
                gl.DrawBuffer(DrawBufferMode.ColorAttachment0 + i);
                (int width, int height) = (target.Width, target.Height);
                gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
            }
        }

        // Only after the samples are resolved, or the smaller copies would show the old pixels.
        Halve(target);
        for (int i = 0; i < target.Beside.Count; i++) Halve(target.Beside[i]);
    }

    private void Halve(RenderTexture picture)
    {
        if (picture.MipmapLevels == 0 || picture.Gpu?.Device != this) return;
        // GenerateMipmap works on the texture bound to the active unit, and Bind sets both.
        Bind(picture, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }
}
