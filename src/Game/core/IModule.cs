namespace brav.core;

/// <summary>A long-lived part of the client. Every status result is 0 for success and a failure code otherwise.</summary>
public abstract class IModule
{
    /// <summary>Prepares the module once.</summary>
    public abstract int init();

    public abstract int start();

    public abstract bool isStarted();

    /// <summary>Whether the module may start now; the service asks again in its next pass.</summary>
    public abstract bool checkStart();

    /// <summary>Runs once a frame with the milliseconds since the last one.</summary>
    public abstract int routine(int deltaTime);

    public abstract int stop();
}
