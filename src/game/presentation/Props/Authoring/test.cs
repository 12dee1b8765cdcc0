using Korvat.Util;
using Stage;

namespace Talvo.Props;

/// <summary>Authoring aid that previews the electric box's clip.</summary>
public class @test : Script
{
    private const string Clip = "Obs_electricBox_Avoid_2x1";

    private ClipPlayer? Animation => SceneObject.Get<ClipPlayer>();

    public void Play() => Animation?.Play(Clip);

    public void Stop() => Animation?.Stop(Clip);

    /// <summary>Shows the first frame of the default clip.</summary>
    public void Rewind() => Animation?.Rewind();
}
