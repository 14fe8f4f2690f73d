using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>The figure of a character screen, which the player turns by dragging.</summary>
public sealed class RoleStage
{
    private const float DEGREES_PER_UNIT = 0.2f;

    private readonly RolePreviewData m_data = new();
    private readonly Node m_pet;

    public RoleStage(Node stage, Node dragArea)
    {
        preview = new RolePreview(stage.Need("model"));
        m_pet = stage.Need("pet");
        Listener.Of(dragArea).Dragged = (_, delta) => preview.setupRotate(delta.X * DEGREES_PER_UNIT);
    }

    public RolePreview preview { get; }

    /// <summary>Shows a character with its equipment and its pet, or nobody.</summary>
    public void show(CharacterData? character)
    {
        preview.clear();
        preview.setActive(character != null);
        m_data.resetData();
        if (character != null)
        {
            m_data.setData(character);
            preview.setData(m_data);
        }
        updatePetPreview(m_data.petUnitID);
    }

    private void updatePetPreview(uint unitID)
    {
        foreach (var old in m_pet.Children.ToArray())
            old.Destroy();
        if (unitID == 0 || UnitReader.getInstance().getItem(unitID) is not { } unit
            || ResourceBank.getInstance().LoadResource(unit.modelPath) is not Node model)
            return;

        var pet = model.Clone(m_pet);
        pet.SetLayerBelow(Layers.Widgets);
        pet.LocalScale *= unit.modelScale / 1000f;
    }
}
