using System.Collections;
using Stage;

namespace Talvo.Cinematics;

/// <summary>Shows and hides the children and the virtual cameras of a cinematic's root.</summary>
public class DirectorActivator : Script
{
    private readonly List<VirtualCamera> _virtualCameras = [];

    /// <summary>Does nothing while the root is inactive.</summary>
    public void SetDirectorActive(bool active)
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        StopAllCoroutines();
        StartCoroutine(SetActive_CR(active));
    }

    public void RefreshVCams() => SceneObject.GetAllInChildren(_virtualCameras, includeInactive: true);

    private IEnumerator SetActive_CR(bool active)
    {
        // The run shows the runner and its camera again in the next frame. Until then the cinematic's last frame stays on screen.
        if (!active)
            yield return null;
        RefreshVCams();
        foreach (var child in Transform.Children)
            child.SceneObject.IsActive = active;
        foreach (var camera in _virtualCameras)
            camera.SceneObject.IsActive = active;
    }
}
