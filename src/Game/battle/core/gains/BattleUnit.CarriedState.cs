using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // The state that a hero carries into the next floor. It holds copies, because the hero is stripped on the way.
    public partial class BattleUnit : ISaveTail
    {
        private const uint FIRST_UNCARRIED_BUFF = 11008;
        private const uint LAST_UNCARRIED_BUFF = 11009;

        /// <summary>Fills the record and ends the hero's life in this battle: it loses its equipment and lasting buffs.</summary>
        public void storeUnitBattleData(UnitBattleData data)
        {
            var hero = asHero();
            data.clear();
            storeVitals(data);
            checkUnitControl.store(data);
            data.shadowReviveCount = hero.shadowReviveCount;
            data.reviveCount = hero.reviveCount;
            data.curseCount = hero.curse.curseCount;

            skill.closeUploadEquipedSkill();
            skill.storeSlots(data.skills);
            data.magicGas = ProtoTypeClone(hero.magicGas);
            data.taoismCompass = ProtoTypeClone(hero.taoismCompass);
            data.finalSkill = ProtoTypeClone(hero.finalSkill);
            data.guildBattleFrame = m_battle.floor.isGuildBattle() ? m_battle.frame.currentFrame + hero.guildBattleFrame : 0;

            // Without the equipment, only the buffs are left that the next floor won't grant again.
            takeOffEverything();
            foreach (var each in shield.shields.present())
                data.shield.Add(ProtoTypeClone(each));
            moveBuffsInto(data.buffList);
            moveSummonsInto(data.summons);

            data.battleDataControl = ProtoTypeClone(hero.battleDataControl);
            foreach (var slot in hero.bag.itemQuickUseSlots.present().Where(static slot => slot.itemID != 0))
                data.itemQuickUseSlots.Add(ProtoTypeClone(slot));
            data.revive = ProtoTypeClone(hero.revive);
        }

        /// <summary>
        /// The gains are measured against what the hero came with, so a save has to keep that. The player's id can't be looked
        /// up once the player has left, but the hero still has to make way if the player returns.
        /// </summary>
        void ISaveTail.dumpTail(Message message)
        {
            var hasEntry = body.hero?.putInfo.data != null;
            message.pack(hasEntry);
            if (!hasEntry)
                return;
            asHero().putInfo.dump(message);
            message.pack(getPlayerID());
        }

        void ISaveTail.loadTail(Message message)
        {
            if (!message.takePrimitive<bool>())
                return;
            asHero().putInfo.load(message);
            playerID = message.takePrimitive<int>();
        }

        /// <summary>Copies a buff with its presentation templates ready to start again.</summary>
        private static Skill copyBuff(Skill buff)
        {
            var copy = ProtoTypeClone(buff);
            for (var i = 0; i < buff.templates.Count; i++)
            {
                if (!buff.templates[i].isLogic)
                    copy.templates[i].state = 0;
            }
            return copy;
        }

        private void storeVitals(UnitBattleData data)
        {
            var floor = m_battle.floor;
            var isRested = floor.isLobby() || floor.isTeamRoom() || floor.isNoviceLevel();
            data.hp = isRested ? attribute.getRunAttribute(MAX_HP) : attribute.hp;
            data.mp = (ushort)(isRested ? attribute.getRunAttribute(MAX_MP) : attribute.mp);
        }

        private void takeOffEverything()
        {
            for (EQUIP_SLOT_TYPE slot = 0; slot < EQUIP_SLOT_TYPE.EST_COUNT; slot++)
            {
                if (!isDead() && equip.getEquip(slot) != null)
                    equip.deleteItem(slot);
            }
            attribute.removeChilds();
            attribute.setDuty();
            attribute.reCalcBaseAttr(isFromBuff: false, useCombine: true);
        }

        private void moveBuffsInto(Pool<Skill> carried)
        {
            // Stopping a buff may start or end others, so each handle is looked up when its turn comes.
            foreach (var handle in buff.buffs.ToArray())
            {
                if (m_battle.skillPool.findActiveObject(handle) is not { } running
                    || running.getBuffInfo() is not { passFloorRemove: false } info)
                    continue;

                // Only the remaining life is carried, unless the buff's time continues on the next floor: it would be subtracted twice.
                var state = running.body.buff;
                if (info is { canDispel: 1, passFloorReset: not 0 } && state.lifeTime != Skill.ENDLESS)
                    state.lifeTime = Math.Max(0, state.lifeTime - running.getTime());
                if (state.buffID is < FIRST_UNCARRIED_BUFF or > LAST_UNCARRIED_BUFF)
                    carried.Add(copyBuff(running));
                running.stop();
                m_battle.skillPool.release(running);
            }
        }

        /// <summary>The summons go along, so none stays behind without an owner.</summary>
        private void moveSummonsInto(Pool<SummonInfo> summons)
        {
            foreach (var unit in m_battle.unitPool)
            {
                if (!isOwnSummon(unit))
                    continue;
                var summon = new SummonInfo
                {
                    id = unit.id,
                    hp = unit.attribute.hp,
                    maxHP = (uint)unit.attribute.getRunAttribute(MAX_HP),
                    buffList = new(),
                };
                foreach (var running in unit.buff.buffs.Select(m_battle.skillPool.findActiveObject).OfType<Skill>())
                    summon.buffList.Add(copyBuff(running));
                summons.Add(summon);
                unit.action.forceDead(0, Handle.INVALID);
            }
        }

        private bool isOwnSummon(BattleUnit unit) =>
            unit.isMonster() && !unit.isDead()
            && (CAMP_TYPE)unit.camp.type == CAMP_TYPE.CT_PLAYER && unit.camp.creater == handle
            && unit.getInfo() is { monsterAI: not "" };
    }
}
