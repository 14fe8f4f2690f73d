using brav.vrk.battle.logic.room;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.raid.hunter;

/// <summary>A hunt with today's bonus for a kind of weapon, and today's buffs of its boss.</summary>
public sealed class HunterDetail(Node go) : BaseRaidDetail(go)
{
    private readonly Node m_weaponBuff = go.Need("WeaponBuff");
    private readonly Label m_weaponBuff_Label = go.Need<Label>("WeaponBuff/Label");
    private readonly Sprite m_weaponBuff_Icon = go.Need<Sprite>("WeaponBuff/Sprite");
    private readonly Node m_bossBuff = go.Need("BossBuff");
    private readonly Label m_bossBuff_Label = go.Need<Label>("BossBuff/Label");

    protected override void showImp(RaidDetailData raid)
    {
        var today = raid.huntingRandomInfo;
        debuger.assert(today != null, "The raid is not a hunt.");
        m_weaponBuff.Active = today.weaponBuff is { buff: not 0 };
        if (m_weaponBuff.Active)
        {
            m_weaponBuff_Label.Text = describeBuff(today.weaponBuff.buff);
            m_weaponBuff_Icon.SpriteName = EquipIconUtils.getSpriteNameByEquipType((EQUIP_TYPE)today.weaponBuff.weaponType);
        }

        m_bossBuff.Active = today.bossBuffList is { Count: > 0 };
        if (m_bossBuff.Active)
            m_bossBuff_Label.Text = string.Join(
                '\n', today.bossBuffList.Select(describeBuff).Prepend(today.bossBuffDesc.getText()));
    }

    private static string? describeBuff(uint buffID) => BuffReader.getInstance().getItem(buffID)?.desc.getText();
}
