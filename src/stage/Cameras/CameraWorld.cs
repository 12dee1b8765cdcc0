/*
 * Picks one live camera per frame and hands it to the rigs. Rigs and cameras join and leave two
 * static lists through Add and Remove, and Advance then walks the cameras first and the rigs
 * second. With no rig, the cameras do not advance either.
 */
namespace Stage;

/// <summary>Updates all active camera rigs and virtual cameras.</summary>
internal static class CameraWorld
{
    private static readonly List<CameraRig> Rigs = [];

    /// <summary>In activation order.</summary>
    private static readonly List<VirtualCamera> Cameras = [];

    public static void Start() => Stop();

    public static void Add(CameraRig rig) => Rigs.Add(rig);

    public static void Remove(CameraRig rig) => Rigs.Remove(rig);

    public static void Add(VirtualCamera camera) => Cameras.Add(camera);

    public static void Remove(VirtualCamera camera) => Cameras.Remove(camera);

    /// <summary>Step 7 of a frame: the rigs move their cameras.</summary>
    public static void Advance()
    {
        if (Rigs.Count == 0)
            return;
        VirtualCamera? winner = null;
        foreach (var camera in Cameras)
        {
            camera.Advance(Rigs[0].Delta);
            // Since the list is in activation order, >= lets the later of two equal priorities
            // win.
            if (winner == null || camera.Priority >= winner.Priority)
                winner = camera;
        }
        foreach (var rig in Rigs)
            rig.Apply(winner);
    }

    public static void Stop()
    {
        Rigs.Clear();
        Cameras.Clear();
    }
}
