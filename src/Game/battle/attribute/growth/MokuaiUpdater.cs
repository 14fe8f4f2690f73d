using brav.vrk.mokuai;

namespace brav.vrk.battle.logic.attribute;

/// <summary>What the block whose centre lies in one board cell contributes.</summary>
public sealed class MokuaiUpdater(BattleUnit owner, MopanPos pos) : BaseAttributeUpdater(owner)
{
    public override bool checkValidImp(BattleAttribute attr) => getBlock() != null;

    public override void refresh()
    {
        resetData();
        if (getBlock() is not { } block)
            return;
        string description = block.ToString();
        foreach (MokuaiAttr entry in block.attrs)
        {
            if (entry.active != 0)
                append(entry, block.level, description);
        }
    }

    private Mokuai? getBlock() => m_owner.asHero().mopan.getCell(pos) is { isCenter: true } cell ? cell.item : null;

    private void append(MokuaiAttr entry, byte level, string description)
    {
        EquipEntry.BODY body = entry.attr.body;
        var type = (EQUIP_DETAIL_TYPE)entry.attr.detailType;
        switch (type)
        {
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                addAndRelease(entry.takeGrownAttr(level), "魔块属性-" + description);
                break;
            case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                appendAbility(body.ability.abilityID, body.ability.level, additionValue: 0, "魔块能力-" + description);
                break;
            case EQUIP_DETAIL_TYPE.EDT_BUFF:
                appendBuff(body.buff.buffID, buffLevel: 1, "魔块BUFF-" + description, layerCount: 1);
                break;
            default:
                debuger.assert(false, $"invalid EQUIP_DETAIL_TYPE  {type}");
                break;
        }
    }
}
