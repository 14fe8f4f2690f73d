using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that open or close the doors near a unit. A door is closed while it is on the map.</summary>
[Record]
public abstract partial class DoorTemplate : SkillTemplateLogic
{
    public List<string> nameList = []; // endings of the doors' names
    public int distance; // in thousandths

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        foreach (BattleUnit door in skill.getBattle().unitPool)
        {
            if ((UNIT_TYPE)door.type != HT_DOOR || !isListed(door.name))
                continue;
            VInt3 position = door.location.isInMap ? door.location.position : door.location.bornPosition;
            if (VInt3.Distance(position, unit.location.position) <= distance * VInt.EN3)
                operate(door.location);
        }
    }

    protected abstract void operate(LocationControl door);

    private bool isListed(string name)
    {
        foreach (string ending in nameList)
            if (name.EndsWith(ending, StringComparison.Ordinal))
                return true;
        return false;
    }
}
