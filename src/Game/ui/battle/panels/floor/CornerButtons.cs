using System.Numerics;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.achievement;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The buttons in the top right corner, with their marks. In the camp they are larger and have captions.</summary>
internal sealed class CornerButtons
{
    private const float LOBBY_HEIGHT = 63;
    private const float FLOOR_HEIGHT = 42;

    private readonly Node m_cornerTran;
    private readonly Sprite[] m_floorInfo_sp;
    private readonly Sprite m_sprNewAchReward;
    private readonly Node m_newFriendMark;
    private readonly Node m_btnChongzhi;
    private readonly Sprite m_wujinIcon;

    public CornerButtons(Node go)
    {
        m_cornerTran = go;
        m_floorInfo_sp = [go.Need<Sprite>("Achievement"), go.Need<Sprite>("Friend"), go.Need<Sprite>("Setting")];
        m_sprNewAchReward = go.Need<Sprite>("Achievement/NewInfo");
        m_newFriendMark = go.Need("Friend/NewInfo");
        m_btnChongzhi = go.OnClick("Chongzhi", () => UIModule.getInstance().openOverlay(UIPaths.RECHARGE));
        m_wujinIcon = go.Need<Sprite>("WujinIcon");

        go.OnClick("Setting", () => UIModule.getInstance().open(UIPaths.SETTING));
        go.OnClick("Friend", () => Requests.send(new UpdateFriendCommand(openPanel: true)));
        go.OnClick("Achievement", () =>
        {
            if (LocalPlayer.battle != null)
                UIModule.getInstance().openOverlay(UIPaths.ACHIEVEMENT);
        });
    }

    public static bool hasReward(Achievement? achievement) =>
        achievement?.isFinish() == true && AchievementLists.isListed(achievement);

    public static bool hasReward(Quest? quest) =>
        quest is { isTakeReward: 0 } && quest.isFinish() && AchievementLists.isListed(quest);

    public void setActive(bool active)
    {
        var isInLobby = LocalPlayer.isInLobby;
        foreach (var button in m_floorInfo_sp)
        {
            button.Node.Need("Label").Active = isInLobby;
            button.Size = new Vector2(isInLobby ? LOBBY_HEIGHT : FLOOR_HEIGHT);
        }
        m_btnChongzhi.Active = isInLobby;
        m_cornerTran.Active = active;

        var weapon = LocalPlayer.hero?.equip.startBattleWeapon ?? 0;
        var hasWeapon = weapon is not (0 or byte.MaxValue);
        m_wujinIcon.Node.Active = active && hasWeapon && LocalPlayer.battle?.floor.isChallengeLevel() == true;
        if (m_wujinIcon.Node.Active)
            m_wujinIcon.SpriteName = BagUIUtils.getCombineWeaponTypeSprite((WEAPON_COMBINED_TYPE)weapon) ?? "";
    }

    public void updateRewardMark()
    {
        if (LocalPlayer.character is { } character)
            m_sprNewAchReward.Enabled = hasNewAchReward(character);
    }

    public void updateFriendMarkNewInfo() => m_newFriendMark.Active =
        LocalPlayer.account?.friendControl is { } friends
        && (friends.hasNewFriend || friends.hasNewInvite || friends.hasNewGuildInvite);

    private static bool hasNewAchReward(Character character) =>
        LocalPlayer.account?.seasonControl.hasWaitClaimLevelReward() == true
        || character.achievement.getActiveAchievements().Any(hasReward)
        || character.quest.getQuests().Any(hasReward);
}
