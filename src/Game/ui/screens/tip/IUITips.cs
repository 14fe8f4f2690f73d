using Engine;

namespace game.ui.uidata.bag;

/// <summary>A panel that explains what the player has touched.</summary>
public interface IUITips
{
    /// <param name="unit">The unit whose values the tip uses, usually the hero.</param>
    /// <param name="data">The object to describe; null hides the panel.</param>
    void show(BattleUnit? unit, object? data);

    void hide();

    /// <summary>Sets the callback that gets the content's lower edge after each layout.</summary>
    void setFixPosition(Action<float>? fixPos);

    /// <summary>Sets the handler of taps on the panel.</summary>
    Action<Node>? onClick { set; }
}
