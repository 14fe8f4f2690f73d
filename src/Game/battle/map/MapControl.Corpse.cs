/*
 * Lays a dead player's corpse on a freshly spawned floor. MapControl.spawn calls tryPutCorpse
 * last, once events and monsters have put their units in the pool. Without a corpse text or any
 * unit nothing happens; otherwise a corpse unit is spawned, pickNeighbor finds a unit to lie
 * beside, and the text and a dead action are applied. The random draws come from the battle's own
 * generator, not from those that build the map.
 */
using brav.vrk.battle.logic.team;

namespace brav.vrk.battle.logic.map;

public sealed partial class MapControl
{
    /// <summary>Corpses have the hero's model.</summary>
    [RowOf<UnitInfo>] internal const uint CORPSE_ID = 1;

    private const int CORPSE_DISTANCE = 3;
    private const int MAX_TRIES = 100;

    /// <summary>Places the corpse of a player who died on this floor earlier next to one of its units.</summary>
    private void tryPutCorpse()
    {
        Battle battle = getOwner();
        string text = battle.battleBuildParam.corpse;
        if (string.IsNullOrEmpty(text) || battle.unitPool.Count == 0)
            return;

        BattleUnit corpse = battle.unitPool.spawnObject(new UnitInfo { id = CORPSE_ID, heroType = (byte)UNIT_TYPE.HT_CORPSE });
        corpse.open();
        corpse.camp.join(CAMP_TYPE.CT_NEUTRAL, characterID: 0, notChangeMaterial: false);
        // The pattern rejects both null and a unit that isn't on the map, which offers no place to
        // start from.
        if (pickNeighbor(battle) is not { location.isInMap: true } neighbor)
            return;

        RandomGenerator random = battle.randomGenerator;
        LocationControl location = corpse.location;
        location.enterMap(neighbor.location.bornPosition, CORPSE_DISTANCE, autoPadding: true);
        location.setBlockCell(false);
        corpse.attribute.hp = 0;
        location.forward.x = random.getNextRandomNumber(-100, 100);
        location.forward.z = random.getNextRandomNumber(-100, 100);

        CorpseControl.corpseToHero(corpse, text);
        corpse.attribute.reCalcBaseAttr(isFromBuff: false, useCombine: true);
        using var _ = Pooled.take(out ActionUseContext dead);
        dead.setDead(time: -1, Handle.INVALID);
        corpse.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, dead, byTemplate: false, originator: null);
    }

    /// <summary>Picks any unit, preferring those that aren't part of the building.</summary>
    private static BattleUnit? pickNeighbor(Battle battle)
    {
        BattleUnit? unit = null;
        for (int i = 0; i < MAX_TRIES; i++)
        {
            // Each try advances the battle's generator, so a different filter or limit shifts its
            // later draws.
            unit = battle.unitPool.getObject(battle.randomGenerator.getNextRandomNumber(0, battle.unitPool.Count - 1));
            if (unit != null && (UNIT_TYPE)unit.type is not (UNIT_TYPE.HT_CORPSE or UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_DOOR))
                return unit;
        }
        // After 100 misses the last draw stands, whatever its type, and may be null.
        return unit;
    }
}
