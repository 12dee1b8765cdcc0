/*
 * Create picks a source of mouse events for the operating system, and the caller then polls Take.
 * On Windows and macOS, Take asks the system directly and returns only a number, leaving the
 * caller's queue untouched. On Linux, a background thread waits for X11 events and puts them into
 * a concurrent queue, which Take empties into the caller's. Where none of this works, Take reports
 * no presses.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Talvo.Desktop.Input;

/// <summary>
/// Reports presses and releases of the left mouse button through the operating system. The window only samples the button and the pointer
/// once a frame, and so misses short clicks and the start and end of quick swipes.
/// </summary>
internal abstract partial class MouseButtonMonitor
{
    /// <summary>
    /// A failed X11.Open gives null, so Linux without a usable X server ends up with Unsupported.
    /// </summary>
    public static MouseButtonMonitor Create()
    {
        if (OperatingSystem.IsWindows())
            return new Windows();
        if (OperatingSystem.IsMacOS())
            return new MacOS();
        if (OperatingSystem.IsLinux() && X11.Open() is { } monitor)
            return monitor;
        return new Unsupported();
    }

    /// <summary>Returns the number of presses since the last call.</summary>
    /// <param name="transitions">Receives the presses and releases since the last call, on systems that report their positions.</param>
    public abstract int Take(Queue<Transition> transitions);

    /// <summary>A press or release at a position on the screen.</summary>
    public readonly record struct Transition(bool IsPress, Vector2 Position);

    private sealed class Unsupported : MouseButtonMonitor
    {
        public override int Take(Queue<Transition> transitions) => 0;
    }

    private sealed partial class Windows : MouseButtonMonitor
    {
        private const int LeftButton = 1;
        private const int RightButton = 2;
        private const int AreButtonsSwapped = 23;

        /// <summary>The lowest bit is set if the button, which is a physical one, was pressed since the last call.</summary>
        public override int Take(Queue<Transition> transitions) =>
            GetAsyncKeyState(GetSystemMetrics(AreButtonsSwapped) == 0 ? LeftButton : RightButton) & 1;

        /// <summary>
        /// The top bit says that the button is down now, and Take masks it off: 0x8001 becomes 1,
        /// while 0x8000, a button held since before, becomes 0. Several clicks between two calls
        /// therefore count as one.
        /// </summary>
        [LibraryImport("user32.dll")]
        private static partial short GetAsyncKeyState(int key);

        [LibraryImport("user32.dll")]
        private static partial int GetSystemMetrics(int metric);
    }

    private sealed partial class MacOS : MouseButtonMonitor
    {
        private const int CombinedSessionState = 0;
        private const int LeftMouseDown = 1;
        /// <summary>
        /// Read at creation, so that earlier clicks are not reported by the first Take.
        /// </summary>
        private uint _count = CGEventSourceCounterForEventType(CombinedSessionState, LeftMouseDown);

        public override int Take(Queue<Transition> transitions)
        {
            var last = _count;
            _count = CGEventSourceCounterForEventType(CombinedSessionState, LeftMouseDown);
            // The unsigned difference survives a wrap of the counter in unchecked arithmetic: 1
            // minus 4,294,967,295 gives 2.
            return (int)(_count - last);
        }

        /// <summary>Returns the number of such events since the user logged in.</summary>
        [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
        private static partial uint CGEventSourceCounterForEventType(int source, int type);
    }

    /// <summary>
    /// Receives raw pointer events on a separate X connection. They contain no position, so a thread queries the pointer for each event.
    /// </summary>
    private sealed unsafe partial class X11 : MouseButtonMonitor
    {
        private const int AllMasterDevices = 1;
        private const int RawButtonPress = 15;
        private const int RawButtonRelease = 16;
        private const int GenericEvent = 35;
        private const int MaxButtons = 255;
        private readonly nint _display;
        /// <summary>
        /// The only data that the listening thread and the caller of Take share.
        /// </summary>
        private readonly ConcurrentQueue<Transition> _transitions = [];

        private X11(nint display)
        {
            _display = display;
            // From here on, only this thread uses the X connection. Being a background thread, its
            // endless loop does not keep the process alive.
            new Thread(Listen) { IsBackground = true, Name = "Mouse buttons" }.Start();
        }

        public static X11? Open()
        {
            try
            {
                // A null name selects the display named by the DISPLAY environment variable.
                var display = XOpenDisplay(0);
                if (display == 0)
                    return null;
                // Raw events need version 2 of the X Input extension; any result but 0 means that
                // the server lacks it.
                var (major, minor) = (2, 0);
                if (XIQueryVersion(display, ref major, ref minor) != 0)
                    return null;
                // Event number n is bit n % 8 of byte n / 8. Press, 15, is thus bit 7 of byte 1,
                // and release, 16, is bit 0 of byte 2.
                var bits = stackalloc byte[3] { 0, 1 << (RawButtonPress - 8), 1 << (RawButtonRelease - 16) };
                var mask = new EventMask(AllMasterDevices, 3, bits);
                // Raw events are delivered only to root windows, so the selection is made there
                // and not on the game's window.
                XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
                XFlush(display);
                return new X11(display);
            }
            catch (DllNotFoundException)
            {
                // Either library may be missing, as on a system without X11; Create then falls
                // back.
                return null;
            }
        }

        public override int Take(Queue<Transition> transitions)
        {
            var presses = 0;
            // Empties the queue in order of arrival. A press, a release and a press add three
            // transitions but return 2.
            while (_transitions.TryDequeue(out var transition))
            {
                transitions.Enqueue(transition);
                presses += transition.IsPress ? 1 : 0;
            }
            return presses;
        }

        private void Listen()
        {
            // The size of Xlib's XEvent union on 64-bit systems, 24 longs of 8 bytes. XNextEvent
            // may fill in any member of it.
            var any = stackalloc byte[192];
            while (true)
            {
                // Blocks until an event arrives, so the loop uses no processor time while the
                // mouse is idle.
                XNextEvent(_display, any);
                var cookie = (Cookie*)any;
                // The payload of a generic event has to be fetched separately. If that fails,
                // there is nothing to free, so skipping the rest is right; after a success,
                // XFreeEventData must follow.
                if (cookie->Type != GenericEvent || XGetEventData(_display, cookie) == 0)
                    continue;
                // The position is queried while the event is handled, so it can lie slightly past
                // the place of the click if the pointer moves fast.
                if (IsLeft(((RawEvent*)cookie->Data)->Button))
                    _transitions.Enqueue(new(cookie->EventType == RawButtonPress, GetPointerPosition()));
                XFreeEventData(_display, cookie);
            }
        }

        /// <summary>Raw events name the physical button, which the player may have swapped with another.</summary>
        private bool IsLeft(int button)
        {
            // Entry n - 1 holds the logical number of physical button n, and logical button 1 is
            // the left one. With the mapping 3, 2, 1, physical button 3 counts as left. The
            // comparison with the returned button count keeps the index within the entries that
            // were filled.
            var mapping = stackalloc byte[MaxButtons];
            return button <= XGetPointerMapping(_display, mapping, MaxButtons) && mapping[button - 1] == 1;
        }

        private Vector2 GetPointerPosition()
        {
            // Takes the pair relative to the root window, which makes it a screen position, and
            // discards the pair relative to the window passed in.
            XQueryPointer(_display, XDefaultRootWindow(_display), out _, out _, out var x, out var y, out _, out _, out _);
            return new(x, y);
        }

        /// <summary>
        /// Passed to XISelectEvents by address, so order and types of the fields must match the C
        /// struct XIEventMask. The length counts bytes, and the bits must stay valid during the
        /// call.
        /// </summary>
        private readonly struct EventMask(int device, int length, byte* bits)
        {
            private readonly int _device = device;
            private readonly int _length = length;
            private readonly byte* _bits = bits;
        }

        /// <summary>
        /// Offsets of XGenericEventCookie with 8-byte longs and pointers. Data is valid only
        /// between XGetEventData and XFreeEventData.
        /// </summary>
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
            /// <summary>
            /// The detail field of XIRawEvent, which holds the button number for button events; the
            /// offset again assumes a 64-bit layout.
            /// </summary>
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
        private static partial int XGetPointerMapping(nint display, byte* mapping, int capacity);

        [LibraryImport("libX11.so.6")]
        private static partial int XQueryPointer(
            nint display,
            nint window,
            out nint root,
            out nint child,
            out int rootX,
            out int rootY,
            out int x,
            out int y,
            out uint mask
        );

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
