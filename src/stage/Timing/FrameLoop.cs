namespace Stage;

/// <summary>The engine's main loop: start-up, frames and shutdown.</summary>
public static class FrameLoop
{
    /// <summary>True if the program ends after this frame.</summary>
    public static bool IsQuitting { get; internal set; }

    /// <summary>The calling thread becomes the main thread.</summary>
    public static void Start(StageOptions options)
    {
        IsQuitting = false;
        Device.Start(options);
        MainThread.Start();
        TrackedWork.Start();
        Waiters.Start();
        Clock.Start(options.TestClock);
        SharedRandom.Seed(Clock.UtcNow.GetHashCode());
        Destruction.Start();
        ScriptWorld.Start();
        Scenes.Start();
        AssetLoadQueue.Start();
        InputState.Start(options);
        SoundWorld.Start(options);
        PhysicsWorld.Start();
        AnimationWorld.Start();
        CameraWorld.Start();
        RenderWorld.Start(options);
    }

    /// <summary>Runs one frame. Comments in other files refer to the step numbers below.</summary>
    /// <param name="seconds">The real time since the previous frame.</param>
    public static void Run(float seconds)
    {
        MainThread.EnterFrame();
        TrackedWork.Await();

        // 1. Time and input
        Clock.Advance(seconds);
        InputState.Advance();
        SoundWorld.Advance();

        // 2. Fixed steps
        for (var steps = Clock.TakeFixedSteps(); steps > 0; steps--)
        {
            ScriptWorld.RaiseFixedStep();
            PhysicsWorld.Step();
        }

        // 3. OnStart and OnFrame
        ScriptWorld.RaiseFrame();

        // 4. Asset and scene loads, awaits and coroutines
        Resume();

        // 5. Animations
        AnimationWorld.Advance();

        // 6. OnLateFrame
        ScriptWorld.RaiseLateFrame();

        // 7. Virtual cameras
        CameraWorld.Advance();

        // 8. Culling and rendering
        RenderWorld.Draw();

        // 9. End-of-frame awaits
        Waiters.ResumeAtEndOfFrame();

        // 10. Final callbacks of destroyed objects
        Destruction.Advance();
        MainThread.LeaveFrame();
    }

    /// <summary>Raises OnQuit, runs pending continuations once more, then destroys everything.</summary>
    public static void Stop()
    {
        IsQuitting = true;
        MainThread.EnterFrame();
        ScriptWorld.RaiseQuit();
        Resume();
        Scenes.Stop();
        RenderWorld.Stop();
        CameraWorld.Stop();
        AnimationWorld.Stop();
        PhysicsWorld.Stop();
        SoundWorld.Stop();
        InputState.Stop();
        AssetLoadQueue.Stop();
        MainThread.Stop();
        Preferences.Save();
    }

    private static void Resume()
    {
        AssetLoadQueue.Finish();
        Scenes.Advance();
        while (MainThread.Resume() | Waiters.Resume()) { }
    }
}
