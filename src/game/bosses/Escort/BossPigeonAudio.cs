/*
 * Creates its own copies of the two sound players below this object and plays those on request.
 * PlayShot and PlayCharge need OnStart to have run, because the copies are null before it.
 */
using Stage;
using Talvo.Sounds;

namespace Talvo.Bosses;

/// <summary>The sounds of an escort pigeon's attack, for animation events.</summary>
public class BossPigeonAudio : Script
{
    [Authored]
    internal SoundPlayer _charge = null!;

    [Authored]
    internal SoundPlayer _shot = null!;

    private SoundPlayer _chargeInstance = null!;
    private SoundPlayer _shotInstance = null!;

    public void PlayShot() => _shotInstance.Play();

    public void PlayCharge() => _chargeInstance.Play();

    protected override void OnStart()
    {
        _chargeInstance = Objects.Instantiate(_charge, Transform);
        _shotInstance = Objects.Instantiate(_shot, Transform);
    }
}
