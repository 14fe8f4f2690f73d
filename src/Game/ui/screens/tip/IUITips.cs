using Engine;

namespace game.ui.uidata.bag;

/// <summary>A panel that explains what the player has touched.</summary>
public interface IUITips
{
    /// <param name="unit">For whom the tip is, such as the hero.</param>
    /// <param name="data">What the panel is about; without it the panel hides.</param>
    void show(BattleUnit? unit, object? data);

    void hide();

    /// <summary>Has a screen told, after each layout, where the content ends.</summary>
    void setFixPosition(Action<float>? fixPos);

    /// <summary>A tap on the panel.</summary>
    Action<Node>? onClick { set; }
}
