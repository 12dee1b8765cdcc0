using Korvat.Util;
using Stage;

namespace Talvo.Props;

/// <summary>Lets the builder of an electric box try its clip.</summary>
public class @test : Script
{
    private const string Clip = "Obs_electricBox_Avoid_2x1";

    private ClipPlayer? Animation => SceneObject.Get<ClipPlayer>();

    public void Play() => Animation?.Play(Clip);

    public void Stop() => Animation?.Stop(Clip);

    /// <summary>Back to the first pose of the default clip.</summary>
    public void Rewind() => Animation?.Rewind();
}
