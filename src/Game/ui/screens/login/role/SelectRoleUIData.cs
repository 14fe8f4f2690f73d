using brav.audio;
using brav.setting;
using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.battle;

namespace game.ui.uidata;

/// <summary>The account's character slots. Open it with a character's id to select that one.</summary>
public sealed class SelectRoleUIData : UIBaseData
{
    private const int MAX_CHAR_CNT = 5;

    private CharInfo[] m_charInfos;
    private RoleStage m_stage;
    private Button m_enterGame;
    private RequestLock m_unlocking;
    private CharacterData? m_selected;

    private static Account account => LocalPlayer.account!;

    protected override void Initialize()
    {
        m_charInfos = [.. Enumerable.Range(0, MAX_CHAR_CNT).Select(bindCard)];
        m_stage = new RoleStage(Node.Need("3d"), Node.Need("anchor/dragArea"));
        m_enterGame = Node.OnClick("anchor/button/startgame", onClickEnterGame).Need<Button>();
        m_unlocking = new RequestLock(Node.Need("cover"));
        registerEvent<UnlockCharacterCommand.FinishEvent>(_ => resetCharacterInfo());
        registerEvent<TokenLoginCommand.FinishEvent>(_ => resetCharacterInfo());
    }

    protected override void ShowImp() => resetCharacterInfo();

    protected override void HideImp() => m_stage.show(null);

    private static int getUnlockPrice(int slot) =>
        GlobalConfigReader.getInstance().create_character_cost_list.ElementAtOrDefault(slot);

    private CharInfo bindCard(int slot)
    {
        var node = Node.Need($"anchor/roles/grid/charInfo ({slot})");
        var card = new CharInfo(node);
        node.OnClick("detailInfo/bg1", () => doSelect(card.character));
        node.OnClick("create/bg2", () => UIModule.getInstance().openOverlay(UIPaths.CREATE_ROLE));
        node.OnClick("deblock/bg2", () =>
            CommitTip.confirmPrice(CommitUIData.CommitType.MCASH, getUnlockPrice(slot), () => tryUnlock(slot)));
        return card;
    }

    private void resetCharacterInfo()
    {
        // Fills the unlocked slots in order, as slots can be unlocked in any order.
        var characters = new Queue<CharacterData>(account.getCharacterList()
            .Select(character => character.charData)
            .OrderByDescending(data => data.level));
        foreach (var (slot, card) in m_charInfos.Index())
        {
            if (!account.unlockedCharacter.Contains((byte)slot))
                card.setLock(getUnlockPrice(slot));
            else if (characters.TryDequeue(out var character))
                card.setDetailInfo(character);
            else
                card.setCreateMode();
        }

        var wanted = args as int? ?? account.selectCharacterIndex;
        var shown = m_charInfos.Select(card => card.character).OfType<CharacterData>();
        doSelect(shown.FirstOrDefault(data => wanted == Account.NO_CHARACTER || (int)data.characterID == wanted));
        Node.Need<Label>("anchor/Diamond/Label").Text = $"{account.userData.mcash}";
    }

    private void doSelect(CharacterData? character)
    {
        m_selected = character;
        args = (int?)character?.characterID; // keeps it when the slots are filled anew
        foreach (var card in m_charInfos)
            card.highlight(card.character == character);
        m_enterGame.IsEnabled = character != null;
        Node.Need("anchor/empty").Active = account.getCharacterList().Count == 0;
        if (character != null)
        {
            UISfxModule.getInstance().playByName("selectChar");
            GameSetting.CharacterPref.refreshValue((int)character.characterID);
        }
        m_stage.show(character);
    }

    private void tryUnlock(int slot)
    {
        if (account.userData.mcash < getUnlockPrice(slot))
        {
            Toast.middle(CommonStringTable.NotEnoughMcash);
            return;
        }
        m_unlocking.send(new UnlockCharacterCommand(slot));
    }

    private void onClickEnterGame()
    {
        UISfxModule.getInstance().playByName("startGame");
        if (account.selectCharacterIndex != Account.NO_CHARACTER)
            Requests.send(new CharacterLogoutCommand());
        Requests.send(new SelectCharacterCommand(m_selected!.characterID));
        BattleTransition.showLoading();
        closeSelf();

        var battles = BattleModule.getInstance();
        battles.createBattle(new CreateHomeBattleCommand(battles.goHomeReason == "" ? BattleReason.LOGIN : battles.goHomeReason));
    }
}
