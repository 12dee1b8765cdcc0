using Stage;

namespace Talvo.MoodSetting;

/// <summary>Marks the runner's collider as one that activates mood triggers.</summary>
public class MoodSetterActor : Script;
