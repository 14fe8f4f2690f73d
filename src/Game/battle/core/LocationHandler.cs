namespace brav.vrk.battle.logic.location;

/// <summary>Which cells a unit takes up around the one where it is. This rule is that of a single cell.</summary>
public class LocationHandler
{
    public static readonly LocationHandler locationOp_One = new();

    /// <summary>The cell of the unit that is nearest to another cell.</summary>
    [Pending]
    public virtual Cell getNearCell(Cell current, Cell other) => current;

    /// <summary>Where the unit has to be for its nearest cell to be the target.</summary>
    [Pending]
    public virtual Cell getTargetNearCell(Cell current, Cell target) => target;
}
