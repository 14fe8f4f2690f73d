using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>The 3D model on a character screen, which the player rotates by dragging.</summary>
public sealed class RoleStage
{
    private const float DEGREES_PER_UNIT = 0.2f;

    private readonly RolePreviewData m_data = new();
    private readonly Node m_model;
    private readonly PetPreview m_pet;

    public RoleStage(Node stage, Node dragArea)
    {
        m_model = stage.Need("model");
        preview = new RolePreview(m_model);
        m_pet = new PetPreview(stage.Need("pet"));
        Listener.Of(dragArea).Dragged = (_, delta) => preview.setupRotate(delta.X * DEGREES_PER_UNIT);
    }

    public RolePreview preview { get; }

    /// <summary>Shows a character with its equipment and its pet, or nothing for null.</summary>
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

    /// <summary>Previews fashions on a hero, and keeps the model's rotation.</summary>
    public void tryOn(BattleUnit hero, List<EquipFashionData> fashions)
    {
        var rotation = m_model.LocalRotation;
        m_data.setData(hero, fashions);
        preview.setData(m_data);
        m_model.LocalRotation = rotation;
        updatePetPreview(m_data.petUnitID);
    }

    public void faceFront() => m_model.LocalRotation = Quaternion.Identity;

    /// <summary>Shows the model of a pet, or none for 0.</summary>
    public void updatePetPreview(uint unitID) => m_pet.show(unitID);
}
