/*
 * Keeps the lists of what is active and turns them into device calls once per frame. Draw gathers
 * the canvases, prepares the expected textures, renders the cameras by Order and draws the
 * canvases last. Each camera refills the shared Queue, which Feed then sends to the device. The
 * main camera may render into ScreenPicture, which is copied to the screen before later cameras
 * draw. Without a device the camera callbacks still run, but nothing is drawn.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Stage;

/// <summary>Holds all active renderers, cameras and canvases, and renders the frame.</summary>
internal static class DrawWorld
{
    private static readonly ShaderId TimeId = "uTime";
    private static readonly List<Renderer> Shown = [];
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Camera> Turns = [];
    private static readonly List<Canvas> Canvases = [];
    private static readonly DrawQueue Queue = new();
    private static readonly DeviceFeed Feed = new();
    private static readonly ConcurrentQueue<Texture> Expected = [];
    private static Color _background;

    public static TreeOrder Order { get; } = new();

    /// <summary>Null when running headless.</summary>
    public static IRenderDevice? Device { get; private set; }

    /// <summary>
    /// The lists are static, so whatever an earlier run left in them is dropped here.
    /// </summary>
    public static void Start(StageOptions options)
    {
        Device = options.Renderer;
        _background = options.Background;
        Shown.Clear();
        Cameras.Clear();
        Canvases.Clear();
        Expected.Clear();
        Shader.Globals.CopyFrom(null);
        Graphics.Reset();
    }

    /// <summary>The default material for sprites.</summary>
    public static Material? SpriteMaterial
    {
        get
        {
            // Made again if the material or its shader is gone. If no shader is found the result
            // is null, and the next read searches again.
            if (field is not { IsGone: false, Shader.IsGone: false })
                field = Shader.Find("Sprite") is { } shader ? new(shader) { Name = "Sprite" } : null;
            return field;
        }
    }

    public static void Stop()
    {
        ScreenPicture.Release();
        Device = null;
    }

    /// <summary>Step 8 of a frame: renders the cameras in order, then the canvases.</summary>
    public static void Draw()
    {
        Shader.Globals.Set(TimeId, (float)Clock.Time);
        Canvases.Sort(static (one, other) => one.Order.CompareTo(other.Order));
        foreach (var canvas in Canvases)
            canvas.Gather();
        // Drained even without a device, so the queue cannot grow. A texture may have been
        // destroyed since it was queued, hence the check.
        while (Expected.TryDequeue(out var texture))
            if (texture.Exists())
                Device?.Prepare(texture);
        Feed.BeginFrame();
        DrawCameras();
        if (Device != null)
            foreach (var canvas in Canvases)
                canvas.Draw(Feed, Device);
    }

    /// <summary>Renders one camera without raising its callbacks.</summary>
    public static void Draw(Camera camera)
    {
        if (Device == null)
            return;
        // Must precede Collect, whose keys for blended renderers contain the tree numbers.
        Order.Renew();
        Queue.Collect(camera, Shown);
        // Tests the camera's own target, not ScreenPicture.Current, so the main camera keeps its
        // clear mode when it is redirected offscreen.
        var clear = camera.Target != null && camera.Clear > CameraClear.Color ? CameraClear.Color : camera.Clear;
        Device.Begin(new(camera.Target ?? ScreenPicture.Current, clear, camera.ClearColor, camera.WorldToCamera, camera.Projection));
        Feed.Face(camera.Transform.ToWorld);
        Feed.Draw(Device, Queue.Solid);
        // The sky goes before the blended renderers, so that they blend over it.
        if (clear == CameraClear.Sky && Graphics.SkyMaterial is { } sky && sky.Exists())
            Device.Draw(SkyDome.Over(camera.Transform.Position, sky));
        Feed.Draw(Device, Queue.Blended);
        Device.End();
    }

    /// <summary>
    /// Prefers the perspective camera without a target that has the lowest Order, then any camera
    /// with the lowest Order. The one added first wins a tie; without cameras the result is null.
    /// </summary>
    public static Camera? FindMainCamera()
    {
        Camera? first = null;
        Camera? main = null;
        foreach (var camera in Cameras)
        {
            if (first == null || camera.Order < first.Order)
                first = camera;
            if (camera is { IsOrthographic: false, Target: null } && (main == null || camera.Order < main.Order))
                main = camera;
        }
        return main ?? first;
    }

    /// <summary>Queues a texture for upload in the next frame, ahead of its first use. Thread-safe.</summary>
    public static void Expect(Texture texture) => Expected.Enqueue(texture);

    public static void Add(Renderer renderer)
    {
        Order.MarkChanged();
        renderer.ShownIndex = Shown.Count;
        Shown.Add(renderer);
    }

    /// <summary>
    /// Fills the gap with the last renderer instead of shifting the rest: removing index 1 of five
    /// moves index 4 there. The renderer must be in the list, with ShownIndex up to date. The list
    /// order is free to change, because Queue sorts.
    /// </summary>
    public static void Remove(Renderer renderer)
    {
        var last = Shown[^1];
        Shown[renderer.ShownIndex] = last;
        last.ShownIndex = renderer.ShownIndex;
        Shown.RemoveAt(Shown.Count - 1);
    }

    public static void Add(Camera camera) => Cameras.Add(camera);

    public static void Remove(Camera camera) => Cameras.Remove(camera);

    public static void Add(Canvas canvas) => Canvases.Add(canvas);

    public static void Remove(Canvas canvas) => Canvases.Remove(canvas);

    /// <summary>The back buffer's contents are undefined until cleared.</summary>
    private static void ClearScreen()
    {
        Device?.Begin(new(null, CameraClear.Color, _background, Matrix4x4.Identity, Matrix4x4.Identity));
        Device?.End();
    }

    /// <summary>
    /// Reports a failure on its camera, so that the remaining cameras and the copy to the screen
    /// still get their turn.
    /// </summary>
    private static void DrawSafely(Camera camera)
    {
        try
        {
            Draw(camera);
        }
        catch (Exception fault)
        {
            camera.Report("Draw", fault);
        }
    }

    /// <summary>Iterates over a snapshot, because callbacks may enable or disable cameras.</summary>
    private static void DrawCameras()
    {
        Turns.Clear();
        foreach (var camera in Cameras)
        {
            var at = Turns.Count;
            // Inserts behind equal orders, so ties keep the order of Cameras: after 0 and 5,
            // another 0 goes between them.
            while (at > 0 && Turns[at - 1].Order > camera.Order)
                at--;
            Turns.Insert(at, camera);
        }
        // If each camera has its own target, or there is none at all, nothing else would clear the
        // screen.
        if (!Turns.Exists(static camera => camera.Target == null))
            ClearScreen();
        var main = FindMainCamera();
        ScreenPicture.Begin(main);
        foreach (var camera in Turns)
        {
            // Checked at its turn, since a callback of an earlier camera may have hidden this one.
            if (!camera.IsShown)
                continue;
            camera.SceneObject.Raise(ScriptCall.BeforeCull);
            camera.SceneObject.Raise(ScriptCall.BeforeRender);
            DrawSafely(camera);
            camera.SceneObject.Raise(ScriptCall.AfterRender);
            if (camera == main)
                ScreenPicture.Finish();
        }
        // Does nothing if the picture was already copied; needed when the main camera was skipped.
        ScreenPicture.Finish();
    }
}
