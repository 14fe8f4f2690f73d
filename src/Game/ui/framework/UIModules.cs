using game.ui.uidata.battle;

namespace brav.ui;

/// <summary>A singleton window manager, created on first use.</summary>
public abstract class BaseUIModule<T> : BaseUIModule where T : BaseUIModule<T>, new()
{
    private static T? gInstance;

    public static T getInstance() => gInstance ?? create();

    private static T create()
    {
        gInstance = new T();
        ModuleInstances.onCreated(static () => gInstance = null);
        return gInstance;
    }
}

/// <summary>The ordinary screens.</summary>
public sealed class UIModule : BaseUIModule<UIModule>
{
    /// <summary>Opens an overlay with the answer to a request, unless the player has gone on to another screen meanwhile.</summary>
    /// <param name="askedOn">What <see cref="BaseUIModule.getTop"/> returned when the request was made.</param>
    public void openLate(string name, UIBaseData? askedOn, object? args = null)
    {
        if (getTop() == askedOn)
            openOverlay(name, args);
    }

    /// <summary>Makes the battle screen the only one, unless it is on top already.</summary>
    /// <param name="isFirst">The player has just come into this battle.</param>
    public void setUIReady(bool isFirst) => setBattleUIReady(isFirst);

    public void setBattleUIReady(bool isFirst)
    {
        if (getTop() is BattleUIdata { shown: true })
            return;
        closeAll();
        open(UIPaths.BATTLE, isFirst);
    }
}

/// <summary>The speech bubbles, which the battle screen's controls and all other screens cover.</summary>
public sealed class LowUIModule : BaseUIModule<LowUIModule>
{
    public override int StackBaseDepth => 10;

    public void setUIReady()
    {
        closeAll();
        open(UIPaths.EXPRESSION);
    }
}

/// <summary>Item tips and the tutorial.</summary>
public sealed class TipInfoModule : BaseUIModule<TipInfoModule>
{
    public override int StackBaseDepth => 1000;
}

/// <summary>The top layer: toasts, the state of the connection and the loading screen.</summary>
public sealed class CommonUIModule : BaseUIModule<CommonUIModule>
{
    public override int StackBaseDepth => 2000;
}
