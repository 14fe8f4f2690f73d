global using brav;
global using brav.core;
global using brav.resource;
global using brav.ui;
global using brav.utils;
global using brav.vrk.battle.core;
global using brav.vrk.battle.logic.core;
global using brav.vrk.battle.logic.map;
global using brav.vrk.common.etc;
global using game;
global using lumo.math;
global using lumo.pyxo;
global using Action = System.Action;
global using EventHandler = brav.core.EventHandler;
global using WebRequest = Engine.WebRequest; // the one that doesn't make the frame wait
global using static ProtoC;

// Second names of the codec's numbers.
global using UINT8 = lumo.pyxo.BYTE;
global using UINT16 = lumo.pyxo.WORD;
global using UINT32 = lumo.pyxo.DWORD;
global using UINT64 = lumo.pyxo.QWORD;
