using System.Numerics;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>The model of a piece of equipment, shown on the node "Equip" of an altar or a furnace.</summary>
public sealed class EquipModel(SHOW_EQUIP_TYPE placement)
{
    private Node? m_model;

    /// <summary>Replaces the model. Shows none without an item, a holder, a model or a placement for its type.</summary>
    public void show(BattleUnit? holder, Item? item)
    {
        clear();
        if (item?.getInfo() is not { } info || holder?.pgoControl?.getGameObject()?.FindBelow("Equip") is not { } anchor)
            return;
        if (ShowEquipInfoReader.getInstance().getShowEquipData(placement, info.body.equip.type) is not { } place)
            return;
        string? assetPath = info.assetPath;
        if (string.IsNullOrEmpty(assetPath))
            return;
        if (ResourceBank.getInstance().tryLoad<Node>(assetPath, out var loadName) is not { } template)
            return;
        m_model = template.Clone(anchor);
        m_model.Name = loadName;
        m_model.SetLayerBelow(anchor.Layer); // The camera leaves out whoever stands there, and so what they wear.
        m_model.LocalPosition = new Vector3(place.PositionX, place.PositionY, place.PositionZ) / 1000;
        m_model.LocalAngles = new Vector3(place.RotationX, place.RotationY, place.RotationZ);
        m_model.LocalScale = Vector3.One;
    }

    public void clear()
    {
        if (m_model == null)
            return;
        ResourceBank.getInstance().Unload(m_model.Name);
        m_model.Destroy();
        m_model = null;
    }
}
