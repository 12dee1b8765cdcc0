using System.Runtime.InteropServices;

namespace Talvo.Desktop.Input;

/// <summary>
/// Counts left mouse button presses through the operating system. The window only samples the button once a frame and misses shorter
/// clicks.
/// </summary>
internal abstract partial class PressCounter
{
    public static PressCounter Create()
    {
        if (OperatingSystem.IsWindows())
            return new Windows();
        if (OperatingSystem.IsLinux() && X11.Open() is { } counter)
            return counter;
        return new Unsupported();
    }

    /// <summary>Returns the number of presses since the last call.</summary>
    public abstract int Take();

    private sealed class Unsupported : PressCounter
    {
        public override int Take() => 0;
    }

    private sealed partial class Windows : PressCounter
    {
        private const int LeftButton = 1;

        /// <summary>The lowest bit is set if the button was pressed since the last call.</summary>
        public override int Take() => GetAsyncKeyState(LeftButton) & 1;

        [LibraryImport("user32.dll")]
        private static partial short GetAsyncKeyState(int key);
    }

    /// <summary>Reads raw pointer events on a separate X connection.</summary>
    private sealed unsafe partial class X11 : PressCounter
    {
        private const int AllMasterDevices = 1;
        private const int RawButtonPress = 15;
        private const int GenericEvent = 35;
        private readonly nint _display;

        private X11(nint display) => _display = display;

        public static X11? Open()
        {
            try
            {
                var display = XOpenDisplay(0);
                if (display == 0)
                    return null;
                var (major, minor) = (2, 0);
                if (XIQueryVersion(display, ref major, ref minor) != 0)
                    return null;
                var bits = stackalloc byte[2] { 0, 1 << (RawButtonPress - 8) };
                var mask = new EventMask(AllMasterDevices, 2, bits);
                XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
                XFlush(display);
                return new X11(display);
            }
            catch (DllNotFoundException)
            {
                return null;
            }
        }

        public override int Take()
        {
            var presses = 0;
            var any = stackalloc byte[192];
            while (XPending(_display) > 0)
            {
                XNextEvent(_display, any);
                var cookie = (Cookie*)any;
                if (cookie->Type != GenericEvent || XGetEventData(_display, cookie) == 0)
                    continue;
                if (cookie->EventType == RawButtonPress && ((RawEvent*)cookie->Data)->Button == 1)
                    presses++;
                XFreeEventData(_display, cookie);
            }
            return presses;
        }

        private readonly struct EventMask(int device, int length, byte* bits)
        {
            private readonly int _device = device;
            private readonly int _length = length;
            private readonly byte* _bits = bits;
        }

        [StructLayout(LayoutKind.Explicit)]
        private struct Cookie
        {
            [FieldOffset(0)]
            public int Type;

            [FieldOffset(36)]
            public int EventType;

            [FieldOffset(48)]
            public void* Data;
        }

        [StructLayout(LayoutKind.Explicit)]
        private struct RawEvent
        {
            [FieldOffset(56)]
            public int Button;
        }

        [LibraryImport("libX11.so.6")]
        private static partial nint XOpenDisplay(nint name);

        [LibraryImport("libX11.so.6")]
        private static partial nint XDefaultRootWindow(nint display);

        [LibraryImport("libX11.so.6")]
        private static partial int XFlush(nint display);

        [LibraryImport("libX11.so.6")]
        private static partial int XPending(nint display);

        [LibraryImport("libX11.so.6")]
        private static partial int XNextEvent(nint display, byte* any);

        [LibraryImport("libX11.so.6")]
        private static partial int XGetEventData(nint display, Cookie* cookie);

        [LibraryImport("libX11.so.6")]
        private static partial void XFreeEventData(nint display, Cookie* cookie);

        [LibraryImport("libXi.so.6")]
        private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

        [LibraryImport("libXi.so.6")]
        private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
    }
}
