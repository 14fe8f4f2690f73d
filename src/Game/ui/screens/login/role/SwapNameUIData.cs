using brav.vrk.swapName.command;
using brav.vrk.swapName.e;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>Renames the selected character, which takes a rename card.</summary>
public sealed class SwapNameUIData : UIBaseData
{
    private const int NO_CARD = 1;
    private const int NAME_TAKEN = 2;

    private readonly WordCheck m_wordCheck = new();

    private Label m_currentName;
    private TextInput m_newName;

    protected override void Initialize()
    {
        m_currentName = Node.Need<Label>("bg/CurNameBG/Label");
        m_newName = Node.Need<TextInput>("bg/DestNameBG");
        Node.OnClick("bg/NoButton", closeSelf);
        Node.OnClick("bg/YesButton", onClickSwapName);
    }

    protected override void ShowImp()
    {
        m_currentName.Text = LocalPlayer.character?.charData.nickname;
        m_newName.Value = "";
    }

    private void onClickSwapName()
    {
        if (m_newName.Value == "")
            return;
        if (m_newName.Value == m_currentName.Text)
            Toast.middle(SwapNameStringTable.SameName);
        else
            m_wordCheck.checkName(m_newName, doSwapName);
    }

    /// <summary>Sends the name that was checked, whatever the input holds by then.</summary>
    private void doSwapName(string name)
    {
        if (!shown)
            return;
        var question = $"{SwapNameStringTable.CheckTip}\n【{m_currentName.Text}】→【{name}】";
        CommitTip.confirm(question, () => Requests.send(new SwapNameCommand(name)));
    }

    private static void onFinishSwapName(FinishSwapNameEvent answer)
    {
        switch (answer.code)
        {
            case NO_CARD:
                Toast.middle(SwapNameStringTable.CardLess);
                break;
            case NAME_TAKEN:
                Toast.middle(SwapNameStringTable.OtherSameName);
                break;
            case 0 when LocalPlayer.character is { } character:
                character.charData.nickname = answer.name;
                character.getCharDetailData().nickname = answer.name;
                Toast.middle(SwapNameStringTable.ChangeSuccess, ToastLength.Long);
                UIModule.getInstance().withdraw(UIPaths.SWAP_NAME);
                break;
        }
    }

    /// <summary>Also applies the new name if the player has closed the screen before the answer arrives.</summary>
    [RegisterEvent(typeof(FinishSwapNameEvent))]
    public sealed class onFinishSwapNameEvent : EventHandler
    {
        public override void onEvent(EventBase e) => onFinishSwapName((FinishSwapNameEvent)e);
    }
}
