namespace brav.core;

/// <summary>A piece of behaviour on an owner. Status results are 0 for success.</summary>
public abstract class AbstractControl
{
    public abstract int start();

    /// <summary>Whether the control may start now; its owner asks again in its next pass.</summary>
    public abstract bool checkStart();

    public abstract bool isStarted();

    /// <summary>One step of the logic.</summary>
    public abstract void routine(int deltaTime);

    /// <summary>One step of the logic after every control of the owner has had its routine.</summary>
    public abstract void lateRoutine(int deltaTime);

    /// <summary>One rendered frame.</summary>
    public abstract void routinePerform(int deltaTime);

    public abstract int stop();

    /// <summary>Called once when the owner's data is complete, after every control has started.</summary>
    public abstract void onOwnerDataPrepared();

    public abstract void onLaterOpen();

    /// <summary>Called when the owner was loaded from a buffer, after every control has started.</summary>
    public abstract void openFromBuff();

    /// <summary>A control that isn't enabled when its owner creates it is left out.</summary>
    public abstract bool isEnabled();
}
