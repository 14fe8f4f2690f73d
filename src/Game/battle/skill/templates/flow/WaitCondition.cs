namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Wraps the wait-condition record for use as a template parameter.</summary>
[Record]
public partial class WaitCondition
{
    private ProtoC.WaitCondition m_data = new();

    public WaitCondition() { }

    public WaitCondition(byte index, bool active) => m_data = new ProtoC.WaitCondition { index = index, active = active };

    public void save(out ProtoC.WaitCondition record) => record = m_data;

    public void loadRecord(ProtoC.WaitCondition record) => m_data = record;
}
