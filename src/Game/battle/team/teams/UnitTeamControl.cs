using brav.vrk.battle.logic.team;

public static partial class ProtoC
{
    /// <summary>
    /// A hero's side of its team, and the invitations that it has received. The state changes on every peer; events and
    /// toasts are for the local player's hero only.
    /// </summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class UnitTeamControl : UnitControlBase, ISaveTail
    {
        public int id; // 0 for no team
        public byte quality; // the lowest ITEM_QUALITY_TYPE of equipment that the hero wants

        /// <summary>The hero's team ended because a member took the exit. Not saved: only the local player's quests ask for it.</summary>
        [NotOnWire] public bool partedAtExit;

        private Battle battle => getOwner().getBattle();

        private bool isLocal => getOwner().shouldSaveDB();

        public override bool isEnabled() => getOwner().isHero();

        /// <summary>Keeps the pick quality, which an arriving hero is given before it is opened.</summary>
        public override void open()
        {
            id = 0;
            partedAtExit = false;
            init();
        }

        public override void routine(int deltaTime) => processInvitations();

        public override void close()
        {
            clearInvitations(InviteType.Team);
            clearGoNextBattleInvite();
            getTeam()?.exit(getOwner());
            quality = 0;
        }

        public Team? getTeam() => id == 0 ? null : battle.team.findTeam(id);

        /// <summary>Whether the hero passes its floor in a team, even if the teammates went ahead.</summary>
        public bool passesInTeam() => id != 0 || partedAtExit;

        public bool canInvite() => id == 0;

        public bool isTeamMate(BattleUnit unit) => id != 0 && unit != getOwner() && unit.isHero() && unit.asHero().team.id == id;

        public void setPickOption(ITEM_QUALITY_TYPE type) => quality = (byte)type;

        public bool isIgnoreItemQuality(Item item) => item.getQuality() < quality;

        public void dumpTail(Message message)
        {
            message.pack(invitations);
            message.pack(goNextBattleInvites);
            message.pack(goTogetherInviteCache);
        }

        public void loadTail(Message message)
        {
            message.unpackInto(invitations);
            message.unpackInto(goNextBattleInvites);
            message.unpackInto(goTogetherInviteCache);
        }

        private void init()
        {
            pickedExitHandle = Handle.INVALID;
            invitations.Clear();
            goNextBattleInvites.Clear();
            goTogetherInviteCache.Clear();
        }

        private void tellLocalPlayer<T>(Action<T>? fill = null) where T : EventBase, new()
        {
            if (isLocal)
                EventModule.raise(fill);
        }
    }
}
