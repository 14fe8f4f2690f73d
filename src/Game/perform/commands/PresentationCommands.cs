using brav.conf;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace brav.vrk.battle.perform.command;

// Steps of the presentation that have to wait for their turn in a command queue.

public sealed class LoadSceneCommand(string sceneName) : Command
{
    public override void start() => finish(ResourceBank.getInstance().LoadScene(sceneName));
}

/// <summary>Opens a screen on the stack that lies above all others.</summary>
public sealed class OpenUICommand(string uiName) : Command
{
    public override void start()
    {
        CommonUIModule.getInstance().open(uiName);
        finish(true);
    }
}

/// <summary>Closes a screen of the main stack.</summary>
public sealed class CloseUICommand(string uiName) : Command
{
    public override void start()
    {
        UIModule.getInstance().close(uiName);
        finish(true);
    }
}

/// <summary>Asks the player and waits for an answer, as long as that takes. A no drops the rest of the queue.</summary>
public sealed class ConfirmCommand(string text, Action<bool>? afterConfirm = null) : Command
{
    public override bool shouldCheckTimeOut() => false;

    public override void start() => CommitTip.choose(text, onAnswered, onClosed: start);

    private void onAnswered(bool isConfirmed)
    {
        finish(isConfirmed);
        afterConfirm?.Invoke(isConfirmed);
    }
}

/// <summary>Remembers that a step of the tutorial is done.</summary>
public sealed class SetGuidedFinish(string guideKey, Action? callback = null) : Command
{
    public override void start()
    {
        Config.setGuided(guideKey);
        callback?.Invoke();
        finish(true);
    }
}

public sealed class SetUIGameObjectActive(Node? gameObject, bool active) : Command
{
    public override bool shouldCheckTimeOut() => false;

    public override void start()
    {
        gameObject?.Active = active;
        finish(true);
    }
}

/// <summary>
/// Shows a hint of a step-by-step guide and waits for a click on it. If its screen is closed first, the guides that wait are dropped
/// too. They start over when their screens are opened again.
/// </summary>
public sealed class ShowGuideUIGameObject(UIStepGuide stepGuider, Node? gameObject) : Command
{
    public override bool needRoutine => true;

    public override bool shouldCheckTimeOut() => false;

    public override void routine()
    {
        if (gameObject is not { ActiveInTree: true })
            finish(false);
    }

    public override void interrupted()
    {
        base.interrupted();
        gameObject?.Active = false;
        stepGuider.hide();
    }

    public override void start()
    {
        if (!gameObject.IsAlive())
        {
            finish(true);
            return;
        }
        stepGuider.setCurrentGuideObject(gameObject);
        gameObject.Active = true;
        Listener.Of(gameObject).Clicked = _ =>
        {
            gameObject.Active = false;
            stepGuider.setCurrentGuideObject(null);
            finish(true);
        };
    }
}
