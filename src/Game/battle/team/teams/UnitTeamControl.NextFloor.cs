using brav.vrk.battle.logic;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.team.e;

public static partial class ProtoC
{
    // Going to the next floor together.
    public partial class UnitTeamControl
    {
        /// <summary>The error code that keeps a hero from preparing to exit.</summary>
        public const int CANNOT_EXIT = -1;

        private const int SELF_DEAD = -2;
        private const int TOAST_DURATION = 1000;

        /// <summary>The teammates who have already started for the next floor.</summary>
        public readonly List<GoTogetherInviteCache> goTogetherInviteCache = [];

        public Handle pickedExitHandle = Handle.INVALID;

        public void pickExit(Handle exitHandle)
        {
            pickedExitHandle = exitHandle;
            tellLocalPlayer<NewTeamExit>();
        }

        /// <summary>Invites the teammates who aren't at the exit yet.</summary>
        /// <param name="errorcode">Becomes the number of those invited, or <see cref="CANNOT_EXIT"/>.</param>
        public void sendInviteToTeammates(ref int errorcode)
        {
            errorcode = 0;
            if (findObstacle() is { } obstacle)
            {
                tellLocalPlayer<NoticeExitFailedEvent>(e => e.text = obstacle.getText()!);
                errorcode = CANNOT_EXIT;
            }
            else if (getTeam() is { } team)
            {
                errorcode = inviteTeammates(team);
                handleErrorCode(errorcode);
            }
        }

        /// <summary>Tells the teammates that this hero is dead and can't come along.</summary>
        public void sendDeadToTeammates()
        {
            if (getTeam() is not { } team)
                return;
            foreach (BattleUnit member in team.activeMembers)
                if (member != getOwner())
                    member.asHero().team.handleErrorCode(CANNOT_EXIT);
        }

        /// <summary>Shows the toast for a code, if this is the local player's hero.</summary>
        public void handleErrorCode(int errorCode)
        {
            if (errorCode == 0 || !isLocal)
                return;
            LangText text = errorCode switch
            {
                CANNOT_EXIT => StringTable.getText("队友死亡无法一起下层"),
                SELF_DEAD => StringTable.getText("死亡无法下层"),
                _ => StringTable.getText("邀请已发出"),
            };
            ToastModule.getInstance().show(text, ToastLocation.Mid, TOAST_DURATION);
        }

        public TeamPrepareExitStatus getTeamPrepareExitStatus()
        {
            TeamPrepareExitStatus status = default;
            if (getTeam() is not { } team)
                return status;
            foreach (BattleUnit member in team.activeMembers)
            {
                if (member.isDead())
                    status = status with { hasDeadTeammate = true };
                else if (!member.asHero().exitControl.isPrepareExit())
                    status = status with { hasUnprepared = true };
            }
            return status;
        }

        public void addGoTogetherInviteToTeammates()
        {
            if (getTeam() is not { } team)
                return;
            BattleUnit hero = getOwner();
            foreach (BattleUnit member in team.activeMembers)
                if (member != hero && !member.isDead())
                    member.asHero().team.addGoTogetherInviteCache(hero.asHero().charDetailData.nickname, (uint)hero.getPlayerID());
        }

        public void executeGoNextAction()
        {
            if (isLocal)
                Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, battle.floor.currentFloor, optionIndex: -1);
        }

        /// <summary>
        /// Asks for the exit again if the team is ready and still here. The last hero to get ready leads the way, but can't while the
        /// connection is lost.
        /// </summary>
        public void retryExit()
        {
            if (getTeam() != null && getOwner().asHero().exitControl.isPrepareExit()
                && getTeamPrepareExitStatus() is { hasUnprepared: false, hasDeadTeammate: false })
                Cmd_Frame.sendUnitPrepareExit();
        }

        /// <summary>A teammate who starts again is listed with the new time.</summary>
        public void addGoTogetherInviteCache(UTF8String nickname, uint characterID)
        {
            forgetGoTogetherInviteCache(characterID);
            goTogetherInviteCache.Add(new() { nickname = nickname, characterID = characterID, startFrame = battle.frame.currentFrame });
        }

        /// <summary>A teammate drops out or goes on without this hero, who has to ask for the exit again.</summary>
        public void stopWaitingFor(BattleUnit teammate)
        {
            getOwner().asHero().exitControl.cancelPrepareExit();
            forgetGoTogetherInviteCache((uint)teammate.getPlayerID());
        }

        public int findGoTogetherInviteCache(uint characterID) =>
            goTogetherInviteCache.FindIndex(entry => entry.characterID == characterID);

        public bool haveGoTogetherInviteCache() => goTogetherInviteCache.Count > 0;

        public GoTogetherInviteCache getFirstCache() => goTogetherInviteCache[0];

        public void removeGoTogethreInviteCacheAt(int index) => goTogetherInviteCache.RemoveAt(index);

        public bool checkWaitTeammateTimeOut(uint seconds, GoTogetherInviteCache cache) =>
            (long)(battle.frame.currentFrame - cache.startFrame) * battle.frame.m_frameDelta > seconds * 1000L;

        private void forgetGoTogetherInviteCache(uint characterID)
        {
            if (findGoTogetherInviteCache(characterID) is >= 0 and var index)
                removeGoTogethreInviteCacheAt(index);
        }

        /// <summary>Returns what the hero has to wait for, or null. Whoever leaves during a roll gives it up.</summary>
        private LangText? findObstacle()
        {
            if (isTeammateOpeningBattle())
                return StringTable.getText("队友正在开启战场");
            return getTeam()?.isRolling == true ? StringTable.getText("小队道具分配中...") : null;
        }

        /// <summary>Two members who both open the next floor would part the team. A start that has led nowhere for a while has failed.</summary>
        private bool isTeammateOpeningBattle()
        {
            foreach (GoTogetherInviteCache start in goTogetherInviteCache)
                if (!checkWaitTeammateTimeOut(GlobalConfigReader.getInstance().wait_inviteNextfloor_timeout, start))
                    return true;
            return false;
        }

        /// <summary>Nobody is invited any more once a dead member has been met.</summary>
        private int inviteTeammates(Team team)
        {
            var count = 0;
            foreach (BattleUnit member in team.activeMembers)
            {
                if (member == getOwner())
                    continue;
                if (member.isDead())
                {
                    member.asHero().team.handleErrorCode(SELF_DEAD);
                    count = CANNOT_EXIT;
                }
                else if (count != CANNOT_EXIT && !member.asHero().exitControl.isPrepareExit())
                {
                    Cmd_Frame.onInvitePlayer(getOwner(), member, InviteType.NextFloor);
                    count++;
                }
            }
            return count;
        }
    }
}
