/*
 * Passes the fashion in a model change event straight to the game object control of the event's
 * unit, without looking up an instance of this control; a unit without a game object is skipped.
 */
using brav.vrk.battle.logic.pet.e;

namespace brav.vrk.battle.perform.common;

/// <summary>Changes a pet's model with its fashion.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed class Perform_PetControl(BattleUnit owner) : UnitPerformControl(owner)
{
    public override bool isEnabled() => unitType == UNIT_TYPE.HT_PET && base.isEnabled();

    [RegisterEvent(typeof(PetModelChangedEvent))]
    public sealed class onPetModelChanged : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var change = (PetModelChangedEvent)e;
            change.unit.pgoControl?.changeModel(change.fashionInfo);
        }
    }
}
