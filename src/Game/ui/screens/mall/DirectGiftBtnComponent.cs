using Engine;
using game.ui.uidata.battle;

namespace game.ui.uidata.mall;

/// <summary>The battle screen's button for the gifts that are on sale.</summary>
[Pending]
public sealed class DirectGiftBtnComponent
{
    public DirectGiftBtnComponent(Node go, BattleUIdata battleUI) { }

    public void Init() { }

    public void update(Battle battle, bool refresh) { }
}
