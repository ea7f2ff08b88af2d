/*
 * Runs an Xvfb server and speaks to it through libX11 and libXtst, so that tests can click, take
 * pictures and close windows without a screen. The constructor starts the server, learns its
 * number and opens the one connection that the other methods share; a program joins the same
 * display through Name. Clicks are sent as XTest input, closing as a message to each window, and
 * pictures are read from the root window. Dispose ends the server, so programs on the display
 * should have ended before.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Velmo.Desktop.Tests;

/// <summary>A display that nobody sees, with a hand that moves its mouse and closes its windows.</summary>
internal sealed partial class VirtualDisplay : IDisposable
{
    /// <summary>
    /// The last two are values from the X headers: the type of a client message event, and the
    /// image format that keeps each pixel's bits together.
    /// </summary>
    private const int Width = 1920, Height = 1080, ClientMessage = 33, ZPixmap = 2;

    private readonly Process server;
    private readonly nint connection;
    private readonly nint root;

    public VirtualDisplay()
    {
        // It looks for a free number itself, and tells it when it is ready.
        server = Process.Start(new ProcessStartInfo("Xvfb", $"-displayfd 1 -screen 0 {Width}x{Height}x24 -nolisten tcp")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Waits until the server has written its number. An answer of 5 becomes ":5".
        Name = $":{server.StandardOutput.ReadLine()}";
        connection = XOpenDisplay(Name);
        Assert.True(connection != 0, $"There is no display {Name}");
        root = XDefaultRootWindow(connection);
    }

    /// <summary>What a program finds in DISPLAY.</summary>
    public string Name { get; }

    public void Click(int x, int y)
    {
        // The -1 means the screen on which the pointer already is.
        XTestFakeMotionEvent(connection, -1, x, y, 0);
        XTestFakeButtonEvent(connection, 1, 1, 0);
        // The delay is in milliseconds and keeps the button down for a moment, instead of pressing
        // and releasing it at once.
        XTestFakeButtonEvent(connection, 1, 0, 50);
        // Requests wait in a buffer of the client; this sends them and returns when the server has
        // processed them.
        XSync(connection, 0);
    }

    /// <summary>Asks the windows to close, as the cross in their corner does.</summary>
    public void CloseWindows()
    {
        foreach (nint window in FindWindows())
        {
            // A window manager asks in the same form: WM_DELETE_WINDOW as the data of a
            // WM_PROTOCOLS message. The program receives it as an event and closes by its own
            // code. Format 32 means items that Xlib passes as C longs, hence the nint in Data.
            var message = new Message
            {
                Type = ClientMessage,
                Window = window,
                MessageType = XInternAtom(connection, "WM_PROTOCOLS", 0),
                Format = 32,
                Data = XInternAtom(connection, "WM_DELETE_WINDOW", 0),
            };
            // With an empty event mask the server delivers the message to the client that created
            // the window.
            XSendEvent(connection, window, 0, 0, ref message);
        }

        XSync(connection, 0);
    }

    public void SavePicture(string path)
    {
        // All bits of the plane mask are set, so no colour is left out. The offsets read next, 16
        // for the pixels and 44 for the bytes per line, are those of XImage where pointers have
        // eight bytes.
        nint image = XGetImage(connection, root, 0, 0, Width, Height, nuint.MaxValue, ZPixmap);
        (nint pixels, int bytesPerLine) = (Marshal.ReadIntPtr(image, 16), Marshal.ReadInt32(image, 44));
        using SKImage picture = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels, bytesPerLine);
        using FileStream file = File.Create(path);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
        // Frees the pixels too, which is possible because the SKImage was made from a copy.
        XDestroyImage(image);
    }

    public void Dispose()
    {
        // Closed while the server still lives: Xlib by default ends the whole process, here the
        // test run, when it finds its connection broken.
        XCloseDisplay(connection);
        server.Kill();
        server.Dispose();
    }

    private nint[] FindWindows()
    {
        // Gives only the direct children of the root, in a list that Xlib allocates; it is copied
        // and then released with XFree.
        XQueryTree(connection, root, out _, out _, out nint list, out int count);
        nint[] windows = new nint[count];
        Marshal.Copy(list, windows, 0, count);
        XFree(list);
        return windows;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial void XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial void XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out int count);

    [LibraryImport("libX11.so.6")]
    private static partial void XFree(nint data);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial void XSendEvent(nint display, nint window, int propagate, nint mask, ref Message message);

    [LibraryImport("libX11.so.6")]
    private static partial void XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(nint display, nint drawable, int x, int y, int width, int height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial void XDestroyImage(nint image);

    [LibraryImport("libXtst.so.6")]
    private static partial void XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial void XTestFakeButtonEvent(nint display, int button, int isDown, nuint delay);

    /// <summary>As large as the largest event.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        /// <summary>
        /// Native code reads these fields by position, so order and types must stay those of
        /// XClientMessageEvent. Sequential layout inserts the same gaps after the ints as C does.
        /// </summary>
        public int Type;
        public nint Serial;
        public int WasSent;
        public nint Display;
        public nint Window;
        public nint MessageType;
        public int Format;
        public nint Data;
    }
}
