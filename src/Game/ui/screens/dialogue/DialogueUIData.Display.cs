using brav.vrk.battle.logic.net;
using Engine;
using Engine.Widgets;
using game.ui.uidata.etc;

namespace game.ui.uidata.dialogue;

public sealed partial class DialogueUIData
{
    /// <summary>One page.</summary>
    private readonly record struct DialogueContent(string speaker, string content, bool playerTalk);

    /// <summary>The text box and the two menus.</summary>
    private sealed class DialogueDisplay
    {
        private const int DIAL_FUNC_OPTION_CNT = 3;
        private const int DIAL_FUNC_HZ_OPTION_CNT = 7;
        private const string PLAYER = "我";
        private const string PLAYER_IN_TEXT = "<我>";

        private readonly Node m_nextGo;
        private readonly Label m_speakerL;
        private readonly Label m_speakerR;
        private readonly Label m_content;
        private readonly List<Tween> m_contentTweener = [];
        private readonly DialogueMenu m_menu;
        private readonly DialogueMenu m_hzMenu;
        private readonly Action<uint> m_doOperation;
        private readonly Queue<DialogueContent> m_dialogues = new();
        private DialogueFuncInfo? m_funcInfo;

        public DialogueDisplay(Node node, Action<uint> doOperation)
        {
            m_doOperation = doOperation;
            m_nextGo = node.Need("next");
            m_speakerL = node.Need<Label>("text/speakerL");
            m_speakerR = node.Need<Label>("text/speakerR");
            m_content = node.Need<Label>("text/content");
            m_content.Node.GetAll(m_contentTweener);
            m_menu = new DialogueMenu(node.Need<Grid>("function/grid"), DIAL_FUNC_OPTION_CNT, doOperation);
            m_hzMenu = new DialogueMenu(node.Need<Grid>("function_hz/grid"), DIAL_FUNC_HZ_OPTION_CNT, doOperation);
            node.OnClick("next/click", goNext);
        }

        private DialogueMenu menu =>
            (DIALOGUE_MENU_TYPE?)m_funcInfo?.menuType == DIALOGUE_MENU_TYPE.DMT_HORIZONTAL ? m_hzMenu : m_menu;

        /// <param name="info">Null for an unknown dialogue, which ends at once.</param>
        public void startDialogue(DialogueInfo? info)
        {
            reset();
            m_funcInfo = DialogueFuncInfoReader.getInstance().getItem(info?.funcID ?? 0);
            for (var i = 0; i < info?.details.Count; i++)
            {
                reportDialog($"{info.id},{i + 1}");
                addPages(info.details[i]);
            }
            goNext();
        }

        public Node? getOptionByIndex(int index) => menu.getOption(index);

        private static string getCharacterName() => LocalPlayer.character?.charData.nickname ?? "";

        private static void reportDialog(string progress)
        {
            if (LocalPlayer.battle is { } battle)
                BattleSessionModule.getInstance().getSession().sendRecordTutorialStepCommand(
                    (int)battle.frame.getCurrentFrame(), progress);
        }

        private void reset()
        {
            hideText();
            m_dialogues.Clear();
            m_menu.hide();
            m_hzMenu.hide();
        }

        private void hideText()
        {
            m_speakerL.Alpha = m_speakerR.Alpha = m_content.Alpha = 0;
            m_nextGo.Active = false;
        }

        private void addPages(DialogueDetailInfo detail)
        {
            var name = Markup.Escape(getCharacterName());
            // The original text, because the translations of "我" differ.
            var playerTalk = detail.speaker.getOriginalText() == PLAYER;
            var speaker = playerTalk ? name : detail.speaker.getText() ?? "";
            foreach (var line in detail.contents)
                m_dialogues.Enqueue(
                    new DialogueContent(speaker, (line.getText() ?? "").Replace(PLAYER_IN_TEXT, name), playerTalk));
        }

        private void goNext()
        {
            foreach (var tween in m_contentTweener)
                tween.Finish();
            if (m_dialogues.TryDequeue(out var page))
                showPage(page);
            else if (m_funcInfo != null)
                doFuncInfo(m_funcInfo);
            else
                m_doOperation(0);
        }

        private void showPage(DialogueContent page)
        {
            var (shown, hidden) = page.playerTalk ? (m_speakerR, m_speakerL) : (m_speakerL, m_speakerR);
            shown.Text = page.speaker;
            shown.Alpha = 1;
            hidden.Alpha = 0;
            m_content.Text = page.content;
            m_content.Alpha = 1;
            foreach (var tween in m_contentTweener)
                tween.replay();
            m_nextGo.Active = true;
        }

        private void doFuncInfo(DialogueFuncInfo info)
        {
            hideText();
            menu.show(info.funcList);
        }
    }
}
