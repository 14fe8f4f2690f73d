using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.chat;

/// <summary>The chat panel's input bar, with the price of a world message in its empty field.</summary>
public sealed class ChatInputComponent
{
    private readonly FChatUI m_chat_ui;
    private readonly Node m_world_cost;
    private readonly Label m_costLabel;
    private readonly Node m_costIcon;
    private bool m_hasCost;

    public ChatInputComponent(Node go)
    {
        m_chat_ui = new FChatUI(go.Need("Input")) { onSelectInputHandle = handleSelectInput };
        m_world_cost = go.Need("Cost");
        m_costLabel = m_world_cost.Need<Label>("Num");
        m_costIcon = m_world_cost.Need("Icon");
    }

    /// <summary>Sends the player's messages from now on, and returns false for one that can't be sent.</summary>
    public Func<FChatContent, bool>? onSendChat
    {
        set => m_chat_ui.sendChatHandle = value;
    }

    public void show(BattleUnit hero) => m_chat_ui.show(hero, "");

    public void changeChatType(CHAT_TYPE type)
    {
        m_hasCost = type == CHAT_TYPE.WORLD;
        m_chat_ui.changeChatType(type);
        showWorldCost();
    }

    /// <summary>Shows how many free messages are left today, or else the price in diamonds.</summary>
    public void setupWorldCost(uint freeTimes)
    {
        m_costIcon.Active = freeTimes == 0;
        m_costLabel.Text = freeTimes > 0
            ? ChatStringTable.FreeWorldChatTimes.format(freeTimes)
            : $"{GlobalConfigReader.getInstance().world_chat_cost}";
    }

    /// <summary>Shows the price again if the input is empty and nobody writes there.</summary>
    public void showWorldCost() => m_world_cost.Active = m_hasCost && !m_chat_ui.hasContent && !m_chat_ui.isSelected;

    public void selectSlot(IUISlot? slot, Item? item, byte tipType) => m_chat_ui.selectItem(slot, item, tipType);

    public void additem()
    {
        m_chat_ui.addItem();
        showWorldCost();
    }

    private void handleSelectInput(bool hasFocus)
    {
        if (hasFocus)
            m_world_cost.Active = false;
        else
            showWorldCost();
    }
}
