using Engine;

namespace game.ui.common;

/// <summary>Shows a pet's model below a node of a screen.</summary>
public sealed class PetPreview(Node place)
{
    /// <param name="unitID">0 for no pet.</param>
    public void show(uint unitID)
    {
        foreach (var old in place.Children.ToArray())
            old.Destroy();
        if (unitID == 0 || UnitReader.getInstance().getItem(unitID) is not { } unit
            || ResourceBank.getInstance().tryLoad<Node>(unit.modelPath, out _) is not { } model)
            return;

        var pet = model.Clone(place);
        pet.SetLayerBelow(Layers.Widgets);
        pet.LocalScale *= unit.modelScale / 1000f;
    }
}
