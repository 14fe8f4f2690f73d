public static partial class ProtoC
{
    /// <summary>Makes dropped items fly to the nearest living hero once one comes within their pick-up range.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class AutoPickItemControl : BattleControlBase
    {
        public List<Handle> waitingItemList = [];

        public void addItem(Handle item) => waitingItemList.Add(item);

        public override void routine(int deltaTime)
        {
            if (waitingItemList.Count == 0)
                return;
            using var _ = Pooled.takeList(out List<BattleUnit> heroes);
            getHeroes(heroes);
            for (int i = waitingItemList.Count - 1; i >= 0; i--)
                if (getOwner().unitPool.findActiveObject(waitingItemList[i]) is not { } item || checkAutoPickCondition(item, heroes))
                    waitingItemList.RemoveAt(i);
        }

        /// <summary>Sends the item to the nearest hero in range, the later one of equally near ones.</summary>
        /// <returns>Whether there was such a hero.</returns>
        private static bool checkAutoPickCondition(BattleUnit itemUnit, List<BattleUnit> heroes)
        {
            VInt range = (int)itemUnit.asItem().item.getInfo().autoPickUp;
            VInt best = range * range;
            BattleUnit? chosen = null;
            foreach (BattleUnit hero in heroes)
            {
                VInt reach = hero.ability.getAbilityValue(
                    ABILITY_TYPE.AT_PICK_HP_MP_RADIUS, 0, skill: null, autoReduce: false, context: null);
                VInt bonus = TSMath.Max(VInt.Zero, reach * reach - range * range);
                VInt distance = TSMath.Max(VInt.Zero, (itemUnit.location.position - hero.location.position).sqrMagnitude - bonus);
                if (distance <= best)
                    (chosen, best) = (hero, distance);
            }
            if (chosen != null)
                ItemDrop.flyTo(itemUnit, chosen);
            return chosen != null;
        }

        private void getHeroes(List<BattleUnit> heroes)
        {
            foreach (BattleUnit unit in getOwner().unitPool)
                if (unit.isHero() && unit.location.isInMap && !unit.isDead())
                    heroes.Add(unit);
        }
    }
}
