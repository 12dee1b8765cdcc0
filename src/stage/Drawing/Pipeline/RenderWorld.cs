/*
 * Owns the lists of active renderers, cameras and canvases and drives a frame from them. Draw
 * sorts the canvases, uploads waiting textures, draws each camera through the shared queue and
 * batcher, and puts the canvases on top. Start resets the static state for a new run, and Stop
 * lets go of the device. Apart from queueing uploads, the lists have no locking, so they belong to
 * one thread.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Stage;

/// <summary>Holds all active renderers, cameras and canvases, and renders the frame.</summary>
internal static class RenderWorld
{
    /// <summary>Queued uploads stop for the frame once they have sent this many pixels.</summary>
    private const int UploadPixelsPerFrame = 512 * 1024;

    private static readonly ShaderId TimeId = "uTime";
    /// <summary>
    /// Each renderer stores its position here in ActiveIndex, which Add and Remove must keep
    /// correct.
    /// </summary>
    private static readonly List<Renderer> Renderers = [];
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Camera> SortedCameras = [];
    private static readonly List<Canvas> Canvases = [];
    /// <summary>
    /// Holds one camera's result at a time; the next camera overwrites it.
    /// </summary>
    private static readonly RenderQueue Queue = new();
    private static readonly RenderBatcher Batcher = new();
    private static readonly ConcurrentQueue<Texture> PendingUploads = [];
    private static Color _background;

    public static HierarchyOrder Order { get; } = new();

    /// <summary>Null when running headless.</summary>
    public static IRenderDevice? Device { get; private set; }

    /// <summary>The number of the last frame that was drawn. <see cref="Graphics.SkipsScreen"/> skips frames.</summary>
    public static int LastDrawnFrame { get; private set; }

    public static void Start(StageOptions options)
    {
        Device = options.Renderer;
        LastDrawnFrame = 0;
        _background = options.Background;
        Renderers.Clear();
        Cameras.Clear();
        Canvases.Clear();
        PendingUploads.Clear();
        Shader.Globals.CopyFrom(null);
        Graphics.Reset();
    }

    /// <summary>The default material for sprites.</summary>
    public static Material? SpriteMaterial
    {
        get
        {
            // Also true for null, so the material is made on first use and again after it or its
            // shader was destroyed. If the shader is not found, the next read tries again.
            if (field is not { IsDestroyed: false, Shader.IsDestroyed: false })
                field = Shader.Find("Sprite") is { } shader ? new(shader) { Name = "Sprite" } : null;
            return field;
        }
    }

    public static void Stop()
    {
        SceneColorBuffer.Release();
        Device = null;
    }

    /// <summary>Step 8 of a frame: renders the cameras in order, then the canvases.</summary>
    public static void Draw()
    {
        Shader.Globals.Set(TimeId, (float)Clock.Time);
        Canvases.Sort(static (one, other) => one.Order.CompareTo(other.Order));
        foreach (var canvas in Canvases)
            canvas.CollectRenderers();
        UploadPendingTextures();
        Batcher.BeginFrame();
        DrawCameras();
        // Cameras with a target of their own have still been drawn when the screen is skipped;
        // canvases and the frame number are not touched.
        if (Device == null || Graphics.SkipsScreen)
            return;
        foreach (var canvas in Canvases)
            canvas.Draw(Batcher, Device);
        LastDrawnFrame = Clock.FrameCount;
    }

    /// <summary>Renders one camera without raising its callbacks.</summary>
    public static void Draw(Camera camera)
    {
        if (Device == null)
            return;
        // Must precede Collect, which packs the hierarchy indices into the keys of transparent
        // renderers.
        Order.Refresh();
        Queue.Collect(camera, Renderers);
        // A camera with a target falls back to Color when its clear mode ranks above it.
        var clear = camera.Target != null && camera.Clear > CameraClear.Color ? CameraClear.Color : camera.Clear;
        Device.Begin(new(camera.Target ?? SceneColorBuffer.Current, clear, camera.ClearColor, camera.WorldToCamera, camera.Projection));
        Batcher.SetCamera(camera.Transform.LocalToWorld);
        Batcher.Draw(Device, Queue.Opaque);
        // Drawn after the opaque renderers, so that depth can reject hidden sky, and before the
        // transparent ones, which blend over it.
        if (clear == CameraClear.Sky && Graphics.SkyMaterial is { } sky && sky.Exists())
            Device.Draw(SkyDome.Over(camera.Transform.Position, sky));
        Batcher.Draw(Device, Queue.Transparent);
        Device.End();
    }

    /// <summary>
    /// Prefers the perspective camera with the lowest Order that draws to the screen, then falls
    /// back to the lowest Order of all. On a tie, the camera added first wins. Returns null without
    /// cameras.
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

    /// <summary>Queues a texture for upload in one of the next frames, ahead of its first use. Thread-safe.</summary>
    public static void QueueUpload(Texture texture) => PendingUploads.Enqueue(texture);

    public static void Add(Renderer renderer)
    {
        // A newly active object may have no valid hierarchy index yet.
        Order.MarkChanged();
        renderer.ActiveIndex = Renderers.Count;
        Renderers.Add(renderer);
    }

    /// <summary>
    /// Moves the last renderer into the gap, which avoids shifting the list but changes its order.
    /// The renderer must be in the list, since its ActiveIndex is used unchecked. If it is the last
    /// one, it replaces itself and is then dropped.
    /// </summary>
    public static void Remove(Renderer renderer)
    {
        var last = Renderers[^1];
        Renderers[renderer.ActiveIndex] = last;
        last.ActiveIndex = renderer.ActiveIndex;
        Renderers.RemoveAt(Renderers.Count - 1);
    }

    public static void Add(Camera camera) => Cameras.Add(camera);

    public static void Remove(Camera camera) => Cameras.Remove(camera);

    public static void Add(Canvas canvas) => Canvases.Add(canvas);

    public static void Remove(Canvas canvas) => Canvases.Remove(canvas);

    private static void UploadPendingTextures()
    {
        // The budget is checked before each texture, so the last one may exceed it: a single 1024
        // x 1024 texture ends the frame's uploads. Textures that are destroyed or no longer await
        // their first use are dropped at no cost.
        for (var pixels = 0; pixels < UploadPixelsPerFrame && PendingUploads.TryDequeue(out var texture); )
            if (texture.Exists() && texture.AwaitsFirstUse)
            {
                Device?.Prepare(texture);
                pixels += texture.Width * texture.Height;
            }
    }

    /// <summary>The back buffer's contents are undefined until cleared.</summary>
    private static void ClearScreen()
    {
        Device?.Begin(new(null, CameraClear.Color, _background, Matrix4x4.Identity, Matrix4x4.Identity));
        Device?.End();
    }

    private static void DrawSafely(Camera camera)
    {
        try
        {
            Draw(camera);
        }
        catch (Exception exception)
        {
            // Logged per camera, so that one failure does not keep the others from drawing.
            camera.LogException("Draw", exception);
        }
    }

    /// <summary>Iterates over a snapshot, because callbacks may enable or disable cameras.</summary>
    private static void DrawCameras()
    {
        SortedCameras.Clear();
        foreach (var camera in Cameras)
        {
            // Inserts behind cameras of equal Order, so ties keep the order in which the cameras
            // were added.
            var at = SortedCameras.Count;
            while (at > 0 && SortedCameras[at - 1].Order > camera.Order)
                at--;
            SortedCameras.Insert(at, camera);
        }
        // The first camera that draws to the screen normally clears it. Without such a camera, or
        // if it clears neither to sky nor to colour, the screen is cleared here.
        if (
            !Graphics.SkipsScreen
            && SortedCameras.Find(static camera => camera.Target == null) is not { Clear: CameraClear.Sky or CameraClear.Color }
        )
            ClearScreen();
        var main = FindMainCamera();
        SceneColorBuffer.Begin(Graphics.SkipsScreen ? null : main);
        foreach (var camera in SortedCameras)
        {
            // A callback of an earlier camera may have deactivated this one since the snapshot.
            if (!camera.IsActivated)
                continue;
            camera.SceneObject.Raise(ScriptCallback.BeforeCull);
            camera.SceneObject.Raise(ScriptCallback.BeforeRender);
            // Without the screen, only cameras with their own target draw, but the callbacks are
            // raised either way.
            if (camera.Target != null || !Graphics.SkipsScreen)
                DrawSafely(camera);
            camera.SceneObject.Raise(ScriptCallback.AfterRender);
            if (camera == main)
                SceneColorBuffer.Finish();
        }
        // Covers frames in which the main camera is missing or was skipped. In other frames this
        // is the second call, so Finish must tolerate repetition.
        SceneColorBuffer.Finish();
    }
}
