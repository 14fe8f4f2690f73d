namespace brav.core;

/// <summary>An owner that is itself a record: it can be read back from a buffer together with its controls.</summary>
public abstract class ControlOwner_Proto : ControlOwner
{
    protected ControlOwner_Proto(bool loadFromBuff)
    {
        m_loadFromBuff = isBeingRead = loadFromBuff;
        ControlOwnerRegister.setCurrentOwner(this);
    }

    /// <summary>Controls that are read now are this owner's own. That ends with its start.</summary>
    public bool isBeingRead { get; private set; }

    /// <summary>Makes the controls that the reading didn't; a new owner's record gets its controls into its fields.</summary>
    public override void initControls()
    {
        isBeingRead = false;
        for (var slot = 0; slot < m_controls.Length; slot++)
            if (!m_loadFromBuff || m_controls[slot] == null)
                addControl(slot);
        if (!m_loadFromBuff)
            controlTable.bindFields(this);
    }

    public override int start()
    {
        initControls();
        var status = startControls();
        if (status != 0)
            return status;

        if (m_loadFromBuff)
        {
            onLoadedFromBuff();
            openFromBuff();
        }
        onDataPrepared();
        return 0;
    }

    public virtual void openFromBuff() { }

    public void onLoadedFromBuff()
    {
        foreach (var control in m_controls)
            control?.openFromBuff();
    }

    public void onDataPrepared()
    {
        foreach (var control in m_controls)
            control?.onOwnerDataPrepared();
    }

    public void onLaterOpen()
    {
        foreach (var control in m_controls)
            control?.onLaterOpen();
    }

    /// <summary>Takes a control that was made while this owner's record was read.</summary>
    public void registerControl(AbstractControl control)
    {
        var slot = controlTable.slotOf(control.GetType());
        if (slot < 0)
            throw new InvalidOperationException($"{control.GetType()} isn't registered for {GetType()}");
        m_controls[slot] = control;
    }
}
